import platformFlags from '../flags';
import type { DeviceLevel } from './types';

export type { DeviceLevel } from './types';

const ignore = () => {};

/**
 * Loaded with the first control: televisions show none, and on Apple's these packages fail as soon as they are loaded.
 */
const system = {
  get brightness(): typeof import('expo-brightness') {
    return require('expo-brightness');
  },
  get volume(): typeof import('react-native-volume-manager').VolumeManager {
    return require('react-native-volume-manager').VolumeManager;
  },
};

/** Of the app's own window, not of the whole system. */
export const brightness: DeviceLevel = {
  read: () => system.brightness.getBrightnessAsync(),
  set: (level) => void system.brightness.setBrightnessAsync(level).catch(ignore),
  onChange(listener) {
    const subscription = system.brightness.addBrightnessListener((event) =>
      listener(event.brightness),
    );
    return () => subscription.remove();
  },
  takeOver: () => () => {
    if (platformFlags.isAndroid) system.brightness.restoreSystemBrightnessAsync().catch(ignore);
  },
};

export const volume: DeviceLevel = {
  read: async () => (await system.volume.getVolume()).volume,
  set: (level) => void system.volume.setVolume(level).catch(ignore),
  onChange(listener) {
    const subscription = system.volume.addVolumeListener((event) => listener(event.volume));
    return () => subscription.remove();
  },
  takeOver() {
    if (!platformFlags.isIOS) return ignore;
    system.volume.showNativeVolumeUI({ enabled: false }).catch(ignore);
    return () => void system.volume.showNativeVolumeUI({ enabled: true }).catch(ignore);
  },
};
