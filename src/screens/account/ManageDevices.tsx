/*
 * Shows the viewer's devices, or the device-limit page when the route says that the limit was
 * reached.
 */
import { LoadFailure, ScrollPage } from '#/components';
import { useOwnDevices } from '#/flows/settings/useOwnDevices';
import { useText } from '#/localisation';
import { useRouteParams } from '#/navigation/params';
import { DeviceLimit } from './DeviceLimit';
import { DeviceList } from './DeviceList';

export function ManageDevices() {
  const { fromLimitReached } = useRouteParams<'ManageDevices'>();
  // The choice is made between components, so only the hooks of the page that is shown run.
  return fromLimitReached ? <DeviceLimit /> : <OwnDevices />;
}

function OwnDevices() {
  const text = useText();
  const { devices, hasFailed, reload, remove } = useOwnDevices();
  // `devices` is missing until the first load succeeds. A failure replaces the page only while
  // there is no list to keep.
  return (
    <ScrollPage title={text('manage_devices')} isBusy={!devices && !hasFailed}>
      {hasFailed && !devices && <LoadFailure onRetry={reload} />}
      {devices && <DeviceList devices={devices} onRemove={remove} />}
    </ScrollPage>
  );
}
