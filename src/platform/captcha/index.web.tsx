/*
 * Replaces the captcha in browsers without showing a widget: both components render nothing and
 * work in effects. If `hasStandIns` is false, the hidden one stays silent and the challenge fails
 * at once.
 */
import { useEffect, useRef } from 'react';
import { confirmInPlace, hasStandIns } from '../standInDialog.web';
import type { CaptchaChallengeProps, HiddenCaptchaProps } from './types';

/** Only the demo backend accepts this token. With a real backend, the app has no captcha in browsers. */
const token = 'demo-captcha-token';

export function HiddenCaptcha({ onToken }: HiddenCaptchaProps) {
  const latest = useRef(onToken);
  latest.current = onToken;
  useEffect(() => {
    if (hasStandIns) latest.current(token);
  }, []);
  return null;
}

export function CaptchaChallenge({ visible, onToken, onClose, onFail }: CaptchaChallengeProps) {
  // Keeps the newest callbacks, so the effect can depend on `visible` alone and a rerender doesn't
  // ask again.
  const latest = useRef({ onToken, onClose, onFail });
  latest.current = { onToken, onClose, onFail };

  useEffect(() => {
    if (!visible) return;
    if (!hasStandIns) return latest.current.onFail();
    confirmInPlace('Are you a robot?', { yes: 'I’m not a robot', no: 'Close' }).then((isHuman) =>
      isHuman ? latest.current.onToken(token) : latest.current.onClose(),
    );
  }, [visible]);

  return null;
}
