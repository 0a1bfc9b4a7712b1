import type { DeviceLevel } from './types';

export type { DeviceLevel } from './types';

/** Browsers keep the device's settings to themselves: the app has levels of its own. */
function keptLevel(apply = (_level: number) => {}): DeviceLevel {
  let level = 1;
  const listeners = new Set<(level: number) => void>();
  return {
    read: async () => level,
    set(next) {
      level = next;
      apply(level);
      for (const listener of listeners) listener(level);
    },
    onChange(listener) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    takeOver: () => () => {},
  };
}

/** The darkest level still shows the picture. */
const darkest = 0.8;

function dim(level: number) {
  document.documentElement.style.filter =
    level < 1 ? `brightness(${1 - darkest * (1 - level)})` : '';
}

const screen = keptLevel(dim);

/** Of the player's page; the others are as bright as ever. */
export const brightness: DeviceLevel = { ...screen, takeOver: () => () => screen.set(1) };

/** The player takes it for the sound of its video. */
export const volume = keptLevel();
