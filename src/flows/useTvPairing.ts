/*
 * Pairs a television by the code typed into `entry`. `pair` sends the code through `useOneCall`,
 * then shows a toast for success or failure; only success leads to the home page.
 */
import { Keyboard } from 'react-native';
import { applyCustomToast, failureToast, useCodeEntry } from '#/components';
import { getText } from '#/localisation';
import { ResetStack } from '#/navigation/navigationRef';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { validateTvCode } from '#/services/devices';
import { useOneCall } from '#/services/fetching/oneCall';

/** `entry` holds the typed code: pass it to `CodeBoxes`. */
export function useTvPairing() {
  const navigation = useAppNavigation();
  const entry = useCodeEntry({ nonDigits: 'accept' });
  const { run, isBusy } = useOneCall();

  const pair = async () => {
    Keyboard.dismiss();
    try {
      await run(() => validateTvCode(entry.code));
      applyCustomToast(getText('tv_paired'));
      // The viewer may have left the page while the request ran, and resetting the stack would
      // then close the page they went to.
      if (navigation.isFocused()) ResetStack(routeNames.HOME_SCREEN);
    } catch (failure) {
      failureToast(failure);
    }
  };

  return { entry, pair, isBusy };
}
