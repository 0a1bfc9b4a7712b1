import { useEffect, useState } from 'react';
import { getText } from '#/localisation';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { heldSignIn, holdSignIn } from '#/services/deviceLimit';
import { removeAllDeviceOnPreLogin, removeDeviceOnPreLogin } from '#/services/devices';
import type { DeviceRecord } from '#/services/readers/device';
import type { SessionRecord } from '#/store/types';
import { confirmRemoval } from './confirmRemoval';

/**
 * Lists the devices of an account that has reached its device limit. Removing one signs the viewer in on this device.
 */
export function useDeviceLimit() {
  const [held] = useState(heldSignIn);
  useEffect(() => {
    // A browser's forward button returns to this page, but the sign-in is forgotten by then.
    if (!held) ResetStack(routeNames.HOME_SCREEN);
    return () => holdSignIn();
  }, [held]);

  const signInBy = (removal: (accessToken: string) => Promise<SessionRecord>) => async () => {
    if (held) held.onSignedIn(await removal(held.accessToken));
  };

  return {
    devices: held?.devices ?? [],
    remove: (device: DeviceRecord) =>
      confirmRemoval(
        device.device_name ?? '',
        signInBy((accessToken) => removeDeviceOnPreLogin(device, accessToken)),
      ),
    removeAll: () => confirmRemoval(getText('all_devices'), signInBy(removeAllDeviceOnPreLogin)),
  };
}
