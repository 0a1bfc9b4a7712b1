import { useState } from 'react';
import type { ServiceFailure } from '#/services/failures';
import { usePageCall } from '#/services/fetching/oneCall';
import { fetchSignInWithOTPUpdated } from '#/services/signIn';
import { createSmartCardToken } from '#/services/subscriptions';
import { type AccountIdentifier, identifierBody } from '#/utils/identifier';
import { applyCustomToast } from '../toasts/toast';
import { isOtpLimit, recordGenerateOtp, showOtpFailure } from './otpStep';

interface ResendOptions {
  /** The id that a code goes with changes with every new one. */
  onSent?: (answer: { requestId?: string; isLast: boolean }) => void;
  onRefused?: (failure: ServiceFailure) => void;
  /** The service sends no more codes for now. Runs before the viewer is told why. */
  onLimit?: () => void;
}

async function sendAnother({
  smartCard,
  ...recipient
}: AccountIdentifier & { smartCard?: string }) {
  if (!smartCard) return fetchSignInWithOTPUpdated(identifierBody(recipient));
  const answer = await createSmartCardToken(smartCard);
  return { ...answer, data: { otpRequestId: answer.data.token } };
}

/** In any language, the service's words count the codes: "Verification code resend 3 of 3". */
function isLastCode(message = '') {
  const [, sent, allowed] = /(\d+)\D+(\d+)/.exec(message) ?? [];
  return !!sent && sent === allowed;
}

/** Asks for another code, until the service has sent the last one: `canResend` then turns false. */
export function useOtpResend(
  recipient: AccountIdentifier & { flowType: string; smartCard?: string },
  { onSent, onRefused, onLimit }: ResendOptions = {},
) {
  const { run } = usePageCall();
  const [canResend, setCanResend] = useState(true);

  /** Whether another code is on its way. */
  const resend = async () => {
    recordGenerateOtp(recipient, true);
    try {
      const answer = await run(() => sendAnother(recipient));
      const { message, description, data } = answer;
      const isLast = isLastCode(message);
      if (isLast) setCanResend(false);
      applyCustomToast(message, description);
      onSent?.({ requestId: data?.otpRequestId, isLast });
      return true;
    } catch (failure) {
      onRefused?.(failure as ServiceFailure);
      if (isOtpLimit(failure)) {
        setCanResend(false);
        onLimit?.();
      }
      showOtpFailure(failure);
      return false;
    }
  };

  return { canResend, endResends: () => setCanResend(false), resend };
}
