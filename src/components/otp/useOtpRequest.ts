import { useState } from 'react';
import { FLOW_TYPE } from '#/constants/account';
import type { ApiEnvelope } from '#/services/failures';
import { usePageCall } from '#/services/fetching/oneCall';
import { fetchSignInWithOTPUpdated } from '#/services/signIn';
import { identifierBody } from '#/utils/identifier';
import type { OtpModalProps } from './OtpModal';
import { findOwnIdentifier, type OtpStep, recordGenerateOtp, showOtpFailure } from './otpStep';

interface RequestOptions extends Omit<OtpStep, 'userName'> {
  /** The address or number that gets the code, by default that of the signed-in account. */
  userName?: string;
  onSent?: (answer: ApiEnvelope) => void;
}

async function sendCode(step: OtpStep) {
  const { flowType } = step;
  const answer = await fetchSignInWithOTPUpdated({
    // Here `SIGN_UP` means that the viewer adds a number to the account. The service expects a new number as
    // `phoneNumber`.
    ...identifierBody(step, flowType === FLOW_TYPE.SIGN_UP ? 'phoneNumber' : 'phone'),
    ...(flowType === FLOW_TYPE.UPDATE_PROFILE && { flowType }),
  });
  return { step, answer };
}

/**
 * Asks the viewer to confirm a step with a one-time code:
 *
 *     const { requestOtp, isRequesting, otpSheet } = useOtpRequest();
 *     <Button onPress={() => requestOtp({ flowType: FLOW_TYPE.DELETE_ACCOUNT, onOtpSuccess })} />
 *     <OtpModal {...otpSheet} />
 *
 * The sheet opens once the code was sent. If sending fails, a toast or dialog shows the reason.
 */
export function useOtpRequest() {
  const { run, isBusy } = usePageCall();
  const [sheet, setSheet] = useState<Pick<OtpModalProps, 'step' | 'requestId' | 'visible'>>({
    visible: false,
  });

  async function requestOtp({ onSent, userName, ...options }: RequestOptions) {
    try {
      const sent = await run(async () => {
        const recipient = userName ? { userName } : await findOwnIdentifier();
        return recipient && sendCode({ ...options, ...recipient });
      });
      if (!sent) return;
      const { step, answer } = sent;
      recordGenerateOtp(step, false);
      setSheet({ step, requestId: answer.data?.otpRequestId, visible: true });
      onSent?.(answer);
    } catch (failure) {
      showOtpFailure(failure);
    }
  }

  // Keeps `step`, because the sheet still shows its texts while it fades out.
  const onClose = () => setSheet((open) => ({ ...open, visible: false }));

  return { requestOtp, isRequesting: isBusy, otpSheet: { ...sheet, onClose } };
}

export type OtpRequest = ReturnType<typeof useOtpRequest>;
