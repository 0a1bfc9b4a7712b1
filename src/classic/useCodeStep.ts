/*
 * Verifies the code for the flow named in the route and sends a new one on request. Both report
 * failures as a toast, so the page needs no error handling of its own.
 */
import { useRoute } from '@react-navigation/native';
import { type CodeEntry, failureToast } from '#/components';
import { useSignInCall } from '#/flows/signIn/useSignInCall';
import { otpVerify, resendOtp } from './olderCodes';
import { passwordAccess, type StepParams, useSteps } from './steps';

/** Depending on `flowType`, a confirmed code signs the viewer in or leads to the page that sets a password. */
export function useCodeStep(entry: CodeEntry) {
  const navigation = useSteps();
  const { flowType, identifier } = useRoute().params as StepParams<'Otp'>;
  const { run, isBusy, signInBy } = useSignInCall();

  const verify = async () => {
    // The keyboard can submit before all digits are in.
    if (!entry.isComplete) return;
    const confirm = () => otpVerify(entry.code, flowType, identifier);
    try {
      if (flowType === 'SIGN_IN') {
        await signInBy(confirm);
        return;
      }
      const { tokenDetails } = await run(confirm);
      // Has to be set before the next page opens, because saving the new password there reads this
      // shared token. Replacing the page keeps the used code out of the back stack.
      passwordAccess.token = tokenDetails?.accessToken ?? '';
      navigation.replace('CreateProfile', { flowType, identifier });
    } catch (failure) {
      failureToast(failure);
    }
  };

  // Resolves to true or false instead of rejecting, so the caller can decide whether to clear the
  // typed code.
  const resend = (typed?: string) =>
    resendOtp(identifier, typed).then(
      () => true,
      (failure) => {
        failureToast(failure);
        return false;
      },
    );

  return { flowType, identifier, isBusy, verify, resend };
}
