/*
 * Shows the account's devices in an `AccountPane`, which mounts `Devices`, and so its hook, only
 * for a signed-in viewer.
 */
import { Loader, LoadFailure } from '#/components';
import { useOwnDevices } from '#/flows/settings/useOwnDevices';
import { useText } from '#/localisation';
import { DeviceLines } from './DeviceLines';
import { AccountPane } from './Pane';

function Devices() {
  const { devices, hasFailed, reload, remove } = useOwnDevices();
  // A list that is present wins over `hasFailed`, so a failure doesn't hide it.
  if (devices) return <DeviceLines devices={devices} onRemove={remove} />;
  return hasFailed ? <LoadFailure onRetry={reload} /> : <Loader overlay={false} />;
}

export function RegisteredDevices() {
  const text = useText();
  return (
    <AccountPane title={text('register_devices')}>
      <Devices />
    </AccountPane>
  );
}
