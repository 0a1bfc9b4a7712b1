import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, Icon, type IconName, normalize, RowGroup } from '#/components';
import { DEVICE_TYPE } from '#/constants/account';
import { useText } from '#/localisation';
import { deviceInfo } from '#/platform/deviceInfo';
import type { DeviceRecord } from '#/services/devices';
import { formatDay } from '#/utils/dates';
import { unbroken } from '#/utils/text';
import { ActionRow } from './ActionRow';

const icons: Record<string, IconName> = {
  [DEVICE_TYPE.IOS]: 'Smartphone',
  [DEVICE_TYPE.ANDROID]: 'Smartphone',
  [DEVICE_TYPE.WEB]: 'Computer',
  [DEVICE_TYPE.DONGLE]: 'Dongle',
};

/** The id that this device has among the account's. */
function useOwnDeviceId() {
  const [id, setId] = useState<string>();
  useEffect(() => {
    deviceInfo.getDeviceId().then(setId);
  }, []);
  return id;
}

interface DeviceListProps {
  devices: DeviceRecord[];
  onRemove: (device: DeviceRecord) => void;
}

/** The devices of an account, this one first. It can't be removed: that would be signing out. */
export function DeviceList({ devices, onRemove }: DeviceListProps) {
  const text = useText();
  const ownId = useOwnDeviceId();
  const isOwn = ({ device_id }: DeviceRecord) => device_id === ownId;
  const sorted = [...devices.filter(isOwn), ...devices.filter((device) => !isOwn(device))];

  const lastActive = (device: DeviceRecord) => {
    const day = formatDay(device.last_usage);
    return [
      day && `${text('last_active')} ${unbroken(day)}`,
      isOwn(device) && unbroken(`(${text('current_device')})`),
    ]
      .filter(Boolean)
      .join(' ');
  };

  return (
    <RowGroup>
      {sorted.map((device) => (
        <ActionRow
          key={device.device_id}
          icon={
            <View>
              <Icon name={icons[device.device_type ?? ''] ?? 'Television'} size={normalize(28)} />
              {isOwn(device) && <View style={styles.dot} />}
            </View>
          }
          label={device.device_name ?? ''}
          value={lastActive(device)}
          action={isOwn(device) ? undefined : text('remove')}
          onPress={() => onRemove(device)}
        />
      ))}
    </RowGroup>
  );
}

const dotSize = normalize(9);

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: dotSize,
    height: dotSize,
    borderRadius: dotSize / 2,
    backgroundColor: COLORS.COLORS_31D37F,
  },
});
