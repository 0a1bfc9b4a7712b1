import { useState } from 'react';
import { LoadFailure, ScrollPage } from '#/components';
import { useText } from '#/localisation';
import { useRouteParams } from '#/navigation/params';
import { deleteDevice, getSubscriberDevices } from '#/services/devices';
import { useFetched } from '#/services/fetched';
import { confirmRemoval } from './confirmRemoval';
import { DeviceLimit } from './DeviceLimit';
import { DeviceList } from './DeviceList';

export function ManageDevices() {
  const { fromLimitReached } = useRouteParams<'ManageDevices'>();
  return fromLimitReached ? <DeviceLimit /> : <OwnDevices />;
}

/** The devices of the signed-in account. */
function OwnDevices() {
  const text = useText();
  const { answer, hasFailed, reload } = useFetched(getSubscriberDevices);
  const [removed, setRemoved] = useState<string[]>([]);
  const devices = answer?.filter(({ device_id }) => !removed.includes(device_id));

  return (
    <ScrollPage title={text('manage_devices')} isBusy={!devices && !hasFailed}>
      {hasFailed && !devices && <LoadFailure onRetry={reload} />}
      {devices && (
        <DeviceList
          devices={devices}
          onRemove={({ device_id, device_name = '' }) =>
            confirmRemoval(device_name, async () => {
              await deleteDevice(device_id);
              setRemoved((former) => [...former, device_id]);
              reload();
            })
          }
        />
      )}
    </ScrollPage>
  );
}
