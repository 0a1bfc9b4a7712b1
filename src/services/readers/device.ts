import { id, list, number, record, text } from './reading';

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

/** Sent instead of a session if the account has reached its device limit. The viewer has to remove a device first. */
export interface DeviceLimit {
  /** Only valid for `removeDeviceOnPreLogin` and `removeAllDeviceOnPreLogin`. */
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
  /** Picture of a QR code that contains `url`. */
  qrCodeUrl?: string;
  url?: string;
}

export const toPairingCode = record<PairingCode>({ code: text, qrCodeUrl: text, url: text });
