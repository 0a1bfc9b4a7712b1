import { View } from 'react-native';
import { useDeviceRows } from '#/flows/settings/useDeviceRows';
import { useText } from '#/localisation';
import type { DeviceRecord } from '#/services/readers/device';
import { Line } from './Line';

type DeviceLinesProps = { devices: DeviceRecord[]; onRemove: (device: DeviceRecord) => void };

/** The viewer can't remove the television that they are using, because that would sign them out. */
export function DeviceLines({ devices, onRemove }: DeviceLinesProps) {
  const text = useText();
  return (
    <View>
      {useDeviceRows(devices).map(({ device, isOwn, icon, name, lastActive }) => (
        <Line
          key={device.device_id}
          icon={icon}
          title={name}
          detail={lastActive}
          {...(!isOwn && { action: text('remove'), onPress: () => onRemove(device) })}
        />
      ))}
    </View>
  );
}
