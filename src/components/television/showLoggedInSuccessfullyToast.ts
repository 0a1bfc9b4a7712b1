import { getText } from '#/localisation';
import { deviceInfo } from '#/platform/deviceInfo';
import { showToast } from '../toasts/toast';

/** Greets a television that was just paired with a phone. */
export const showLoggedInSuccessfullyToast = () =>
  showToast({
    type: 'loggedInToast',
    text1: getText('paired_successfully', { device: deviceInfo.name }),
  });
