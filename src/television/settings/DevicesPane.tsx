/*
 * Lists the devices of the account inside an `AccountPane`, with a remove action on every line but
 * that of this television. `Devices` is a separate component so that its hooks run only once
 * `AccountPane` renders it, which needs a signed-in viewer.
 */
import { View } from 'react-native';
import { Loader, LoadFailure } from '#/components';
import { useDeviceRows } from '#/flows/settings/useDeviceRows';
import { useOwnDevices } from '#/flows/settings/useOwnDevices';
import { useText } from '#/localisation';
import { Line } from './Line';
import { AccountPane } from './Pane';

function Devices() {
  const text = useText();
  const { devices, hasFailed, reload, remove } = useOwnDevices();
  // Hooks must run in the same order on each render, so this one comes before the early return and
  // gets an empty list until there are devices. Once there are, they are shown even if `hasFailed`
  // is true.
  const rows = useDeviceRows(devices ?? []);
  if (!devices) return hasFailed ? <LoadFailure onRetry={reload} /> : <Loader overlay={false} />;
  return (
    <View>
      {rows.map(({ device, isOwn, icon, name, lastActive }) => (
        <Line
          key={device.device_id}
          icon={icon}
          title={name}
          detail={lastActive}
          {...(!isOwn && { action: text('remove'), onPress: () => remove(device) })}
        />
      ))}
    </View>
  );
}

/** Where the account is signed in. This television can't be removed: that would be signing out. */
export function DevicesPane() {
  const text = useText();
  return (
    <AccountPane title={text('register_devices')}>
      <Devices />
    </AccountPane>
  );
}
