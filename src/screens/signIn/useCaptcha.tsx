/*
 * Wraps backend requests so that they carry a captcha proof when the configuration asks for one.
 * The caller must render `captcha`, since its two components deliver the tokens that `withProof`
 * waits for or reuses.
 */
import { useRef, useState } from 'react';
import { failureToast } from '#/components';
import { RECAPTCHA_VERSION } from '#/constants/account';
import { CaptchaChallenge, HiddenCaptcha } from '#/platform/captcha';
import { envConfig } from '#/services/environment';
import { hasErrorCode } from '#/services/errorCodes';
import { useAppSelector } from '#/store';
import { selectConfig } from '#/store/selectors';

interface CaptchaProof {
  captchaValidationToken?: string;
  captchaVersion?: string;
}

/** An invisible check provides a captcha token. Without a token, or if the backend refuses it, a challenge opens. */
export function useCaptcha(onGiveUp: () => void) {
  const isOn = !!useAppSelector(selectConfig)?.useCaptchaOnLogin;
  const hiddenToken = useRef<string>(undefined);
  const [challenge, setChallenge] = useState<{ solve: (token: string) => void }>();

  // The promise settles only when the challenge delivers a token. Closing the challenge leaves it
  // pending, so `onGiveUp` must release whoever is waiting.
  const askViewer = () =>
    new Promise<string>((solve) => {
      setChallenge({ solve });
    });

  async function withProof<Answer>(
    send: (proof: CaptchaProof) => Promise<Answer>,
  ): Promise<Answer> {
    if (!isOn) return send({});
    // A hidden token goes out as V3 and a solved challenge as V2, so the version always matches
    // the site key that produced the token.
    const proof = hiddenToken.current
      ? { captchaValidationToken: hiddenToken.current, captchaVersion: RECAPTCHA_VERSION.V3 }
      : { captchaValidationToken: await askViewer(), captchaVersion: RECAPTCHA_VERSION.V2 };
    try {
      return await send(proof);
    } catch (failure) {
      if (!hasErrorCode(failure, 'ERR_100_377', 'ERR_100_378')) throw failure;
      // Without this the retry would send the refused token again. Once it is cleared, the next
      // round opens the challenge, unless a new hidden token has arrived.
      hiddenToken.current = undefined;
      return withProof(send);
    }
  }

  const giveUp = () => {
    setChallenge(undefined);
    onGiveUp();
  };

  const captcha = isOn && (
    <>
      <HiddenCaptcha
        siteKey={envConfig.recaptcha_sitekey_V3}
        site={envConfig.baseUrl}
        onToken={(token) => {
          hiddenToken.current = token;
        }}
      />
      <CaptchaChallenge
        siteKey={envConfig.recaptcha_sitekey_V2}
        site={envConfig.baseUrl}
        visible={!!challenge}
        onToken={(token) => {
          setChallenge(undefined);
          challenge?.solve(token);
        }}
        onClose={giveUp}
        onFail={() => {
          giveUp();
          failureToast(undefined);
        }}
      />
    </>
  );

  return { withProof, captcha, isCaptchaOn: isOn };
}
