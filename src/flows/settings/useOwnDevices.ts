import { useState } from 'react';
import { deleteDevice, getSubscriberDevices } from '#/services/devices';
import { useFetched } from '#/services/fetching/fetched';
import type { DeviceRecord } from '#/services/records/device';
import { confirmRemoval } from './confirmRemoval';

/** The devices of the signed-in account, and how one of them is signed out. */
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
        // A refusal may mean that it was removed elsewhere.
        reload();
      }
    });

  return { devices, hasFailed, reload, remove };
}
