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

// For tests: runs the whole app as on a device. Only the native views and sounds are mocked.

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
// The first run compiles all files, which takes longer than the timeout of a test.
beforeAll(async () => {
  await import('#/app/App');
  await import('#/player/players');
  if (Platform.isTV) await import('#/television/television');
}, 300_000);
afterAll(() => platform.close());

export async function startApp() {
  envConfig.baseUrl = await platform.listen();
  // The app updates itself here, without `act`, so React must not warn about that.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  const { App } = await import('#/app/App');
  await import('#/app/ahead');
  render(<App />);
  return platform;
}

/** Returns the last match, which is on the top page. */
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

/**
 * Goes back until the tabs are visible. This may take several tries, because the app ignores a second press that comes
 * too soon.
 */
export async function openTab(tab: string) {
  // On Apple devices a tab is labelled "Radio, tab, 6 of 7" and has the role of a button.
  const role = /^(tab|button|menuitem)$/;
  const name = new RegExp(`^${tab}(, tab.*)?$`);
  await waitFor(() => {
    if (!screen.queryByRole(role, { name })) goBack();
    fireEvent.press(screen.getByRole(role, { name }));
  });
}

const video = () => front(screen.getAllByTestId('video'));

/**
 * Waits until this number of devices of the account are playing. Devices that get the answers for televisions can't
 * reserve a stream, so they don't count.
 */
const isWatching = (count: number) => {
  const { catalogue, control } = platform.state;
  const { answersFor = Platform.isTV ? 'tv' : 'phone' } = control;
  return waitFor(() => expect(catalogue.playing.size).toBe(answersFor === 'phone' ? count : 0));
};

function turnAppTo(state: AppStateStatus) {
  AppState.currentState = state;
  for (const listener of [...appStateListeners]) listener(state);
}

/**
 * Plays the open title, unplugs the headphones, sends the app to the background, and returns. Another device may play
 * meanwhile. On televisions and iPhones playback is paused afterwards.
 */
export async function watch() {
  await waitFor(() => expect(video().props.source.uri).toMatch(/^http/));
  fireEvent(video(), 'load', { duration: 96 });
  fireEvent(video(), 'progress', { currentTime: 30, seekableDuration: 96 });
  await screen.findByRole('button', { name: 'Pause' });
  await isWatching(1);

  // Apple's system pauses the video and reports that. Android only reports the headphones.
  const reportPause = () => fireEvent(video(), 'playbackStateChanged', { isPlaying: false });
  if (isApple) reportPause();
  else fireEvent(video(), 'audioBecomingNoisy');
  await press('Play');
  await screen.findByRole('button', { name: 'Pause' });

  turnAppTo('background');
  if (isApple) reportPause();
  await isWatching(0);
  await waitFor(() => expect(video().props.paused).toBe(true));
  turnAppTo('active');
  if (isApple || Platform.isTV) await press('Play');
  await waitFor(() => expect(video().props.paused).toBe(false));
  fireEvent(video(), 'progress', { currentTime: 31, seekableDuration: 96 });
  await isWatching(1);
}
