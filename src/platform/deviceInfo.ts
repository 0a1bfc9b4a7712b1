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
    // A television needs a new id after each sign-out (see `endSession`), but the system's id never changes.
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
