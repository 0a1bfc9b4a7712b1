import { getText } from '#/localisation';
import { deviceInfo } from '#/platform/deviceInfo';
import { showToast } from '../toasts/toast';

/** Shown on a television when a phone has signed it in. */
export const showLoggedInSuccessfullyToast = () =>
  showToast({
    type: 'loggedInToast',
    text1: getText('paired_successfully', { device: deviceInfo.name }),
  });
