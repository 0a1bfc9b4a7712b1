import * as Brightness from 'expo-brightness';
import { VolumeManager } from 'react-native-volume-manager';
import platformFlags from '../flags';
import type { DeviceLevel } from './types';

export type { DeviceLevel } from './types';

const ignore = () => {};

/** Of the app's own window, not of the whole system. */
export const brightness: DeviceLevel = {
  read: () => Brightness.getBrightnessAsync(),
  set: (level) => void Brightness.setBrightnessAsync(level).catch(ignore),
  onChange(listener) {
    const subscription = Brightness.addBrightnessListener((event) => listener(event.brightness));
    return () => subscription.remove();
  },
  takeOver: () => () => {
    if (platformFlags.isAndroid) Brightness.restoreSystemBrightnessAsync().catch(ignore);
  },
};

export const volume: DeviceLevel = {
  read: async () => (await VolumeManager.getVolume()).volume,
  set: (level) => void VolumeManager.setVolume(level).catch(ignore),
  onChange(listener) {
    const subscription = VolumeManager.addVolumeListener((event) => listener(event.volume));
    return () => subscription.remove();
  },
  takeOver() {
    if (!platformFlags.isIOS) return ignore;
    VolumeManager.showNativeVolumeUI({ enabled: false }).catch(ignore);
    return () => void VolumeManager.showNativeVolumeUI({ enabled: true }).catch(ignore);
  },
};
