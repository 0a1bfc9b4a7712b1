/*
 * Answers for the app's state and the window size from `hardware`, and gives `nothing` for every
 * other import. The size is fixed when the module loads.
 */
import { nothing } from './nothing';

const sizes = { laptop: [1280, 800], phone: [390, 844], television: [1920, 1080] } as const;
const [width, height] = sizes[hardware.kind];
const size = { width, height, scale: 1, fontScale: 1 };

const AppState = {
  // A getter, because the state changes while the app runs.
  get currentState() {
    return hardware.appState;
  },
  addEventListener(_: 'change', listener: (state: string) => void) {
    hardware.appStateListeners.add(listener);
    return { remove: () => hardware.appStateListeners.delete(listener) };
  },
};

const own: Record<string, unknown> = {
  AppState,
  Dimensions: { get: () => size, addEventListener: () => ({ remove() {} }) },
  useWindowDimensions: () => size,
};

// The bundler looks up missing exports in the prototype of a module.
module.exports = Object.create(new Proxy(own, { get: (_, name: string) => own[name] ?? nothing }));
