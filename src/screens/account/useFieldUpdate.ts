/*
 * Saves a change to the account for the field forms and reports the result with a toast and, if
 * the caller named one, an analytics event.
 */
import { logGAEvent } from '#/analytics';
import { applyCustomToast, failureToast } from '#/components';
import { useAppNavigation } from '#/navigation/params';
import { type AccountChange, updateAccountDetails } from '#/services/account';
import { useOneCall } from '#/services/fetching/oneCall';

interface FieldEvents {
  success?: string;
  failure?: string;
}

export function useFieldUpdate(events: FieldEvents) {
  const navigation = useAppNavigation();
  const { run, isBusy } = useOneCall();

  const update = async (change: AccountChange, successParameters?: Record<string, unknown>) => {
    try {
      const { message } = await run(() => updateAccountDetails(change));
      applyCustomToast(message);
      if (events.success) logGAEvent(events.success, successParameters);
      // The viewer may have left while the request ran; going back then would close a different
      // page. After a failure the form stays open.
      if (navigation.isFocused()) navigation.goBack();
    } catch (failure) {
      failureToast(failure);
      if (events.failure) logGAEvent(events.failure, { error: (failure as Error).message });
    }
  };

  return { update, isBusy };
}
