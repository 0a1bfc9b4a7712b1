import { useCallback, useEffect, useState } from 'react';
import { useAppStateListener } from '#/platform/appState';
import type { DeviceLevel } from '#/platform/deviceLevels';

/** Returns the device's brightness or volume, and follows changes made outside the app. */
export function useDeviceLevel(device: DeviceLevel) {
  const [level, setLevel] = useState(1);
  const appState = useAppStateListener();

  useEffect(() => device.takeOver(), [device]);
  useEffect(() => device.onChange(setLevel), [device]);
  useEffect(() => {
    if (appState !== 'background') device.read().then(setLevel, () => {});
  }, [device, appState]);

  const change = useCallback(
    (next: number) => {
      // Set here, because some systems don't report changes that the app itself has made.
      setLevel(next);
      device.set(next);
    },
    [device],
  );
  return [level, change] as const;
}
