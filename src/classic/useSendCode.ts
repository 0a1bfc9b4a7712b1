/*
 * Requests a code for the given flow and opens the page where it is typed. That page opens only if
 * the request succeeds; otherwise a toast appears.
 */
import { failureToast } from '#/components';
import { usePageCall } from '#/services/fetching/oneCall';
import type { AccountIdentifier } from '#/utils/identifier';
import { type OnboardFlow, requestCode } from './olderCodes';
import { useSteps } from './steps';

export function useSendCode(flowType: OnboardFlow) {
  const { navigate } = useSteps();
  const { run, isBusy } = usePageCall();

  const sendCode = async (named: AccountIdentifier | Promise<AccountIdentifier>) => {
    try {
      // Awaiting `named` inside the call makes preparing the identifier part of it, together with
      // the request.
      const identifier = await run(async () => {
        const recipient = await named;
        await requestCode(flowType, recipient);
        return recipient;
      });
      navigate('Otp', { flowType, identifier });
    } catch (failure) {
      failureToast(failure);
    }
  };

  return { sendCode, isBusy };
}
