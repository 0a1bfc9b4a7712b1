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

/** Apple's systems know one brightness for all apps: this is the one from before the first change. */
let formerBrightness: Promise<number> | undefined;

/** Of the app's own window, or for as long as the player is there. */
export const brightness: DeviceLevel = {
  read: () => system.brightness.getBrightnessAsync(),
  async set(level) {
    try {
      if (platformFlags.isIOS) {
        formerBrightness ??= system.brightness.getBrightnessAsync();
        await formerBrightness;
      }
      await system.brightness.setBrightnessAsync(level);
    } catch {
      // Then the screen stays as it is.
    }
  },
  onChange(listener) {
    const subscription = system.brightness.addBrightnessListener((event) =>
      listener(event.brightness),
    );
    return () => subscription.remove();
  },
  takeOver: () => () => {
    if (platformFlags.isAndroid) system.brightness.restoreSystemBrightnessAsync().catch(ignore);
    formerBrightness?.then((level) => system.brightness.setBrightnessAsync(level)).catch(ignore);
    formerBrightness = undefined;
  },
};

export const volume: DeviceLevel = {
  read: async () => (await system.volume.getVolume()).volume,
  set: (level) => void system.volume.setVolume(level).catch(ignore),
  onChange(listener) {
    const subscription = system.volume.addVolumeListener(({ type = 'music', volume: level }) => {
      // Android also tells of bells and alarms.
      if (type === 'music') listener(level);
    });
    return () => subscription.remove();
  },
  takeOver() {
    if (!platformFlags.isIOS) return ignore;
    system.volume.showNativeVolumeUI({ enabled: false }).catch(ignore);
    return () => void system.volume.showNativeVolumeUI({ enabled: true }).catch(ignore);
  },
};
