/*
 * Draws a row for each device, with its icon, name and last activity, and reports the one to be
 * removed. `useDeviceRows` prepares the rows, and the removal itself is left to the parent, which
 * has to pass in a new list afterwards.
 */
import { StyleSheet, View } from 'react-native';
import { colors, Icon, normalize, RowGroup } from '#/components';
import { useDeviceRows } from '#/flows/settings/useDeviceRows';
import { useText } from '#/localisation';
import type { DeviceRecord } from '#/services/readers/device';
import { RowWithButton } from './RowWithButton';

interface DeviceListProps {
  devices: DeviceRecord[];
  /**
   * Receives the whole record, not just its ID. Nothing is asked or awaited here, so any
   * confirmation is up to the parent.
   */
  onRemove: (device: DeviceRecord) => void;
}

/** The viewer's own device comes first. It has no "Remove" button, because removing it would sign the viewer out. */
export function DeviceList({ devices, onRemove }: DeviceListProps) {
  const text = useText();
  return (
    <RowGroup>
      {useDeviceRows(devices).map(({ device, isOwn, icon, name, lastActive }) => (
        <RowWithButton
          key={device.device_id}
          icon={
            <View>
              <Icon name={icon} size={normalize(28)} />
              {isOwn && <View style={styles.dot} />}
            </View>
          }
          label={name}
          value={lastActive}
          action={isOwn ? undefined : text('remove')}
          onPress={() => onRemove(device)}
        />
      ))}
    </RowGroup>
  );
}

/**
 * Half of this is the corner radius, which makes the dot a circle: a size of 9 gives a radius of
 * 4.5.
 */
const dotSize = normalize(9);

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: dotSize,
    height: dotSize,
    borderRadius: dotSize / 2,
    backgroundColor: colors.success,
  },
});
