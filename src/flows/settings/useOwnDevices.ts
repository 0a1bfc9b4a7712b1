import { useState } from 'react';
import { deleteDevice, getSubscriberDevices } from '#/services/devices';
import { useFetched } from '#/services/fetching/fetched';
import type { DeviceRecord } from '#/services/readers/device';
import { confirmRemoval } from './confirmRemoval';

export function useOwnDevices() {
  const { answer, hasFailed, reload } = useFetched(getSubscriberDevices);
  const [removed, setRemoved] = useState<string[]>([]);
  const devices = answer?.filter(({ device_id }) => !removed.includes(device_id));

  const remove = ({ device_id, device_name = '' }: DeviceRecord) =>
    confirmRemoval(device_name, async () => {
      try {
        await deleteDevice(device_id);
        setRemoved((former) => [...former, device_id]);
      } finally {
        // The list is also reloaded after a failure: the viewer may have removed the same entry on another device.
        reload();
      }
    });

  return { devices, hasFailed, reload, remove };
}
