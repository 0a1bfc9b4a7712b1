import * as Application from 'expo-application';
import * as Device from 'expo-device';
import type { DeviceInfo } from './deviceInfo.types';
import platformFlags from './flags';
import { keptDeviceId } from './keptDeviceId';

export const deviceInfo: DeviceInfo = {
  name: Device.deviceName ?? '',
  model: Device.modelName ?? 'unknown',
  manufacturer: Device.manufacturer ?? 'unknown',
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  async getDeviceId() {
    // A television's id has to change after signing out, and the system's own id can't. So televisions use a stored id,
    // which `endSession` deletes.
    if (platformFlags.isTV) return keptDeviceId();
    try {
      const id = platformFlags.isIOS
        ? await Application.getIosIdForVendorAsync()
        : Application.getAndroidId();
      return id || keptDeviceId();
    } catch {
      return keptDeviceId();
    }
  },
};
