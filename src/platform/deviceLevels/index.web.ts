import type { DeviceLevel } from './types';

export type { DeviceLevel } from './types';

/** Web pages can't change the device's brightness or volume, so the app keeps levels of its own. */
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

/** How much the lowest level darkens the page. Less than 1, so that the picture stays visible. */
const darkest = 0.8;

function dim(level: number) {
  document.documentElement.style.filter =
    level < 1 ? `brightness(${1 - darkest * (1 - level)})` : '';
}

const screen = keptLevel(dim);

/** The page gets its full brightness back when the player closes. */
export const brightness: DeviceLevel = { ...screen, takeOver: () => () => screen.set(1) };

/** The player applies this level to its `<video>` element. */
export const volume = keptLevel();
