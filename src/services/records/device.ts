import { id, list, number, record, text } from './reading';

/** One of the account's devices. */
export interface DeviceRecord {
  device_id: string;
  /** One of `DEVICE_TYPE`. */
  device_type?: string;
  device_name?: string;
  /** Epoch milliseconds. */
  last_usage?: number;
}

export const toDevices = list(
  record<DeviceRecord>({ device_id: id, device_type: text, device_name: text, last_usage: number }),
);

/** What an account at its device limit is given in place of a session: one of the devices has to go first. */
export interface DeviceLimit {
  /** Lets only `removeDeviceOnPreLogin` and `removeAllDeviceOnPreLogin` through. */
  accessToken: string;
  devices: DeviceRecord[];
}

export const toDeviceLimit = record<DeviceLimit>({
  accessToken: id,
  devices: (_, { deviceList }) => toDevices((deviceList as { data?: unknown })?.data) ?? [],
});

/** What a television shows until a phone has signed it in. */
export interface PairingCode {
  code?: string;
  /** A picture of the address. */
  qrCodeUrl?: string;
  url?: string;
}

export const toPairingCode = record<PairingCode>({ code: text, qrCodeUrl: text, url: text });
