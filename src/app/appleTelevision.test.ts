// Checks that three groups of modules can be loaded where some native modules don't exist. Each
// mocked package throws as soon as it is imported, so an unguarded import while a group loads
// rejects `load()` and fails its case.
jest.mock('#/platform/deviceKind', () => ({ deviceKind: 'tv', systemName: 'ios' }));

/**
 * Jest lifts `jest.mock` calls above other code and only lets their factories use outer variables
 * with names such as this, beginning with `mock`.
 */
const mockMissing = (name: string) => {
  throw new Error(`Cannot find native module '${name}'`);
};
jest.mock('expo-brightness', () => mockMissing('ExpoBrightness'));
jest.mock('expo-speech-recognition', () => mockMissing('ExpoSpeechRecognition'));
jest.mock('expo-web-browser', () => mockMissing('ExpoWebBrowser'));
jest.mock('react-native-volume-manager', () => mockMissing('VolumeManager'));
jest.mock('react-native-webview', () => mockMissing('RNCWebViewModule'));

test.each([
  ['the pages', () => import('#/television/television')],
  ['the players', () => import('#/player/players')],
  ['the older pages', () => import('#/classic')],
])('%s can be loaded on Apple televisions, which lack some native modules', async (_case, load) => {
  await expect(load()).resolves.toBeDefined();
});
