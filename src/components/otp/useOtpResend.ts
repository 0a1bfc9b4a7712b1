import { useState } from 'react';
import type { ServiceFailure } from '#/services/failures';
import { usePageCall } from '#/services/fetching/oneCall';
import { fetchSignInWithOTPUpdated } from '#/services/signIn';
import { createSmartCardToken } from '#/services/subscriptions';
import { type AccountIdentifier, identifierBody } from '#/utils/identifier';
import { applyCustomToast } from '../toasts/toast';
import { isOtpLimit, recordGenerateOtp, showOtpFailure } from './otpStep';

interface ResendOptions {
  /** Every code has a new `requestId`, which is needed to confirm that code. */
  onSent?: (answer: { requestId?: string; isLast: boolean }) => void;
  onRefused?: (failure: ServiceFailure) => void;
  /** Called when the service sends no more codes for now, before a dialog shows the reason. */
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

/**
 * The service says only in its message how many codes were sent: "Verification code resend 3 of 3". The message may
 * be in any language, so only the two numbers are read.
 */
function isLastCode(message = '') {
  const [, sent, allowed] = /(\d+)\D+(\d+)/.exec(message) ?? [];
  return !!sent && sent === allowed;
}

/** `canResend` turns false when the service sends no more codes. */
export function useOtpResend(
  recipient: AccountIdentifier & { flowType: string; smartCard?: string },
  { onSent, onRefused, onLimit }: ResendOptions = {},
) {
  const { run } = usePageCall();
  const [canResend, setCanResend] = useState(true);

  /** Resolves with true if a code was sent. */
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
