/*
 * Asks for the identifier of one flow and hands it to `sendCode` of that flow, whose `isBusy` goes
 * back into the form.
 */
import { IdentifierForm } from '#/flows/signIn/IdentifierForm';
import { useIdentifierEntry } from '#/flows/signIn/useIdentifierEntry';
import type { OnboardFlow } from '../../olderCodes';
import { useSendCode } from '../../useSendCode';

export function CodeForm({ flowType }: { flowType: OnboardFlow }) {
  const entry = useIdentifierEntry();
  const { sendCode, isBusy } = useSendCode(flowType);

  const { userName, userNameType } = entry;
  const proceed = () => sendCode({ userName, userNameType });
  return <IdentifierForm identifier={entry} onProceed={proceed} isBusy={isBusy} />;
}
