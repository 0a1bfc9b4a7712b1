/*
 * Saves the new password with the token that the code step left in `passwordAccess`, then opens
 * the success page.
 */
import { useRoute } from '@react-navigation/native';
import { failureToast, useNewPassword } from '#/components';
import { useOneCall } from '#/services/fetching/oneCall';
import { setPassword } from './olderCodes';
import { passwordAccess, type StepParams, useSteps } from './steps';

/** Used for new accounts and for forgotten passwords. */
export function useNewPasswordStep() {
  const navigation = useSteps();
  const { flowType, identifier } = useRoute().params as StepParams<'CreateProfile'>;
  const entry = useNewPassword();
  const { run, isBusy } = useOneCall();

  const save = async () => {
    // Reached from the keyboard, since the button is disabled while the entry is not good.
    if (!entry.isGood) return entry.demandBoth();
    try {
      await run(() => setPassword(entry.password, identifier, passwordAccess.token));
      // Cleared only after success, so that a failed save can be tried again with the same token.
      passwordAccess.token = '';
      // The viewer may have left during the request; the page then in front must not be replaced.
      if (navigation.isFocused()) navigation.replace('OtpSuccess', { flowType });
    } catch (failure) {
      failureToast(failure);
    }
  };

  return { isNew: flowType === 'SIGN_UP', entry, isBusy, save };
}
