jest.mock('#/platform/deviceKind', () => ({ deviceKind: 'tv', systemName: 'ios' }));

const mockMissing = (name: string) => {
  throw new Error(`Cannot find native module '${name}'`);
};
jest.mock('expo-brightness', () => mockMissing('ExpoBrightness'));
jest.mock('expo-speech-recognition', () => mockMissing('ExpoSpeechRecognition'));
jest.mock('expo-web-browser', () => mockMissing('ExpoWebBrowser'));
jest.mock('react-native-volume-manager', () => mockMissing('VolumeManager'));
jest.mock('react-native-webview', () => mockMissing('RNCWebViewModule'));

test.each([
  ['its pages', () => import('#/television/television')],
  ['its players', () => import('#/player/players')],
  ['the older pages', () => import('#/classic')],
])('a television of Apple, which lacks some native modules, loads %s', async (_case, load) => {
  await expect(load()).resolves.toBeDefined();
});
