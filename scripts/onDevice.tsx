import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { AudioStatus } from 'expo-audio';
import {
  AppState,
  type AppStateStatus,
  DeviceEventEmitter,
  Platform,
  UIManager,
  View,
  type ViewProps,
} from 'react-native';
import { envConfig } from '#/services/environment';
import { createDemoPlatform } from '../demo/server';

// For tests: the whole app as a device runs it. Only what the system draws and sounds has a stand-in.

const MockVideo = ({ ref, ...props }: ViewProps & { ref: unknown }) => (
  <View testID="video" {...props} />
);

const mockRadio = () => {
  let tell: (status: Partial<AudioStatus>) => void;
  return {
    addListener(_event: string, listener: typeof tell) {
      tell = listener;
    },
    play: () => tell({ playing: true, isBuffering: false }),
    pause: () => tell({ playing: false, isBuffering: false }),
    replace() {},
    setActiveForLockScreen() {},
    updateLockScreenMetadata() {},
    remove() {},
    release() {},
  };
};

jest.mock('react-native-video', () => ({
  ...jest.requireActual('react-native-video/src/types'),
  __esModule: true,
  default: MockVideo,
}));
jest.mock('expo-audio', () => ({
  createAudioPlayer: mockRadio,
  setAudioModeAsync: async () => {},
}));
jest.mock('expo-brightness', () => ({
  getBrightnessAsync: async () => 0.5,
  setBrightnessAsync: async () => {},
  restoreSystemBrightnessAsync: async () => {},
  addBrightnessListener: () => ({ remove() {} }),
}));
jest.mock('react-native-volume-manager', () => ({
  VolumeManager: {
    getVolume: async () => ({ volume: 0.5 }),
    showNativeVolumeUI: async () => {},
    addVolumeListener: () => ({ remove() {} }),
  },
}));
jest.mock('react-native-webview', () => ({ WebView: () => null }));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.spyOn(UIManager, 'getViewManagerConfig').mockReturnValue({ Commands: {} });

const appStateListeners = new Set<(state: AppStateStatus) => void>();
AppState.currentState = 'active';
jest.mocked(AppState.addEventListener).mockImplementation((_type, listener) => {
  appStateListeners.add(listener);
  return { remove: () => appStateListeners.delete(listener) } as never;
});

const isApple = Platform.OS === 'ios';

const platform = createDemoPlatform();
// Whoever runs it first has everything compiled, which takes longer than a test may.
beforeAll(async () => {
  await import('#/app/App');
  await import('#/player/players');
  if (Platform.isTV) await import('#/television/television');
}, 300_000);
afterAll(() => platform.close());

export async function startApp() {
  envConfig.baseUrl = await platform.listen();
  // The app runs by itself here: nobody leads it from one state to the next.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  const { App } = await import('#/app/App');
  await import('#/app/ahead');
  render(<App />);
  return platform;
}

/** Of several, the one on the page in front. */
const front = <Element,>(found: Element[]) => found.at(-1) as Element;

export const press = async (name: string | RegExp) =>
  fireEvent.press(front(await screen.findAllByRole('button', { name })));

export const fill = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);

function goBack() {
  if (Platform.isTV) return DeviceEventEmitter.emit('hardwareBackPress');
  const button = front(screen.queryAllByRole('button', { name: 'Back' }));
  if (button) fireEvent.press(button);
}

/** Goes back until there are tabs. Once for each page isn't enough: a hasty second press counts for nothing. */
export async function openTab(tab: string) {
  // Apple's screen reader hears "Radio, tab, 6 of 7", and calls it a button.
  const role = /^(tab|button|menuitem)$/;
  const name = new RegExp(`^${tab}(, tab.*)?$`);
  await waitFor(() => {
    if (!screen.queryByRole(role, { name })) goBack();
    fireEvent.press(screen.getByRole(role, { name }));
  });
}

const video = () => front(screen.getAllByTestId('video'));

/** How many devices of the account play. */
const isWatching = (count: number) =>
  waitFor(() => expect(platform.state.catalogue.playing.size).toBe(count));

function turnAppTo(state: AppStateStatus) {
  AppState.currentState = state;
  for (const listener of [...appStateListeners]) listener(state);
}

/**
 * Plays what was opened, and goes away without a pause: then others may watch, until the viewer is back. On televisions
 * and iPhones they find it paused.
 */
export async function watch() {
  await waitFor(() => expect(video().props.source.uri).toMatch(/^http/));
  fireEvent(video(), 'load', { duration: 96 });
  fireEvent(video(), 'progress', { currentTime: 30, seekableDuration: 96 });
  await screen.findByRole('button', { name: 'Pause' });
  await isWatching(1);

  turnAppTo('background');
  // What Apple's system does, and tells.
  if (isApple) fireEvent(video(), 'playbackStateChanged', { isPlaying: false });
  await isWatching(0);
  expect(video().props.paused).toBe(true);
  turnAppTo('active');
  if (isApple || Platform.isTV) await press('Play');
  await isWatching(1);
  expect(video().props.paused).toBe(false);
}
