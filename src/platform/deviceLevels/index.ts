import platformFlags from '../flags';
import type { DeviceLevel } from './types';

export type { DeviceLevel } from './types';

const ignore = () => {};

/** Both packages fail on import on tvOS, so they are only loaded by the sliders, which televisions don't have. */
const system = {
  get brightness(): typeof import('expo-brightness') {
    return require('expo-brightness');
  },
  get volume(): typeof import('react-native-volume-manager').VolumeManager {
    return require('react-native-volume-manager').VolumeManager;
  },
};

/** Only set on iOS: the brightness before the first change, which is restored when the player closes. */
let formerBrightness: Promise<number> | undefined;

/** On Android this only affects the app's window. On iOS it affects the whole device until the player closes. */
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
      // A failure only means that the slider has no effect.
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
      // Android also reports the volume of ringtones and alarms.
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
