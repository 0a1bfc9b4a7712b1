/*
 * Turns device records into rows with an icon, a name and a line about the last use. The id of the
 * device in use arrives asynchronously, so at first no row is marked, and the order may change
 * once the id is known.
 */
import { useEffect, useState } from 'react';
import type { IconName } from '#/components';
import { DEVICE_TYPE } from '#/constants/account';
import { useText } from '#/localisation';
import { deviceInfo } from '#/platform/deviceInfo';
import platformFlags from '#/platform/flags';
import type { DeviceRecord } from '#/services/readers/device';
import { formatDay } from '#/utils/dates';
import { unbroken } from '#/utils/text';

/**
 * Other types, and devices without one, get the television icon.
 */
const icons: Record<string, IconName> = {
  [DEVICE_TYPE.IOS]: 'Smartphone',
  [DEVICE_TYPE.ANDROID]: 'Smartphone',
  [DEVICE_TYPE.WEB]: 'Computer',
  [DEVICE_TYPE.DONGLE]: 'Dongle',
};

function useOwnDeviceId() {
  const [id, setId] = useState<string>();
  useEffect(() => {
    deviceInfo.getDeviceId().then(setId);
  }, []);
  return id;
}

/** Returns a row for each device, the one in use first. */
export function useDeviceRows(devices: DeviceRecord[]) {
  const text = useText();
  const ownId = useOwnDeviceId();
  const rows = devices.map((device) => {
    const isOwn = device.device_id === ownId;
    // Without a day, the line consists of the marker for the current device or stays empty.
    const day = formatDay(device.last_usage, platformFlags.isTV ? 'MMMM' : 'MMM');
    return {
      device,
      isOwn,
      icon: icons[device.device_type ?? ''] ?? ('Television' as const),
      name: device.device_name ?? '',
      lastActive: [
        day && text('last_active', { day: unbroken(day) }),
        isOwn && unbroken(`(${text('current_device')})`),
      ]
        .filter(Boolean)
        .join(' '),
    };
  });
  // The other devices keep their order: if B is in use, A, B, C becomes B, A, C.
  return [...rows.filter(({ isOwn }) => isOwn), ...rows.filter(({ isOwn }) => !isOwn)];
}
