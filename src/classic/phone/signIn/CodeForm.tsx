import { failureToast } from '#/components';
import { IdentifierForm } from '#/flows/signIn/IdentifierForm';
import { useIdentifierEntry } from '#/flows/signIn/useIdentifierEntry';
import { usePageCall } from '#/services/oneCall';
import { type OnboardFlow, requestCode } from '../../olderCodes';
import { useSteps } from '../../steps';

/** Sends a one-time code to whom the viewer names. */
export function CodeForm({ flowType }: { flowType: OnboardFlow }) {
  const { navigate } = useSteps();
  const entry = useIdentifierEntry();
  const { run, isBusy } = usePageCall();

  const proceed = async () => {
    const identifier = { userName: entry.userName, userNameType: entry.userNameType };
    try {
      await run(() => requestCode(flowType, identifier));
      entry.clear();
      navigate('Otp', { flowType, identifier });
    } catch (failure) {
      failureToast(failure);
    }
  };

  return <IdentifierForm identifier={entry} onProceed={proceed} isBusy={isBusy} />;
}
