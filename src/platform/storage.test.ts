/*
 * Checks the JSON layer and the two text storages: the encrypted native one and the browser's. The
 * native module opens its storage while it loads, so each of its cases loads a fresh copy with
 * mocked packages. The browser tests instead replace `window.localStorage`, which is looked up
 * again on each call. They share one module with its map of refused texts, so each must remove
 * what it wrote.
 */
import { LocalStorageService } from './storage';
import { textStorage as deviceStorage } from './textStorage';
import { textStorage as browserStorage } from './textStorage.web';

function refuse() {
  throw new Error('The device is locked');
}

test('reads a value as it was written, and null when its text is damaged', () => {
  LocalStorageService.setItem('tokens', { accessToken: 'a' });
  expect(LocalStorageService.getItem('tokens')).toEqual({ accessToken: 'a' });
  // Bypasses `setItem` to store cut-off JSON, on which `JSON.parse` throws.
  deviceStorage.write('tokens', '{"accessToken":"a');
  expect(LocalStorageService.getItem('tokens')).toBeNull();
  // `JSON.stringify(undefined)` returns undefined instead of a text, so the key is removed.
  LocalStorageService.setItem('tokens', undefined);
  expect(deviceStorage.read('tokens')).toBeNull();
});

test.each<[string, object, string[], string]>([
  ['is opened with the stored key', { getItem: () => 'kept' }, [], 'mivo'],
  ['is emptied if its key is missing, as after a restored backup', {}, ['mivo'], 'mivo'],
  [
    'is temporary if the key can be neither read nor stored',
    { getItem: refuse, setItem: refuse },
    ['passing'],
    'passing',
  ],
])('the encrypted storage of the native app %s', (_key, secureStore, deleted, opened) => {
  const createMMKV = jest.fn();
  const deleteMMKV = jest.fn();
  jest.isolateModules(() => {
    // The mocks must be registered before `require` runs the module. By default no key is found
    // and storing one succeeds; each case overrides this.
    jest.doMock('expo-secure-store', () => ({
      getItem: () => null,
      setItem: () => {},
      ...secureStore,
    }));
    jest.doMock('react-native-mmkv', () => ({ createMMKV, deleteMMKV }));
    require('./textStorage');
  });
  // Flattening the calls leaves the deleted ids, so `mivo` must be missing when the new key
  // couldn't be stored.
  expect(deleteMMKV.mock.calls.flat()).toEqual(deleted);
  expect(createMMKV).toHaveBeenCalledWith(expect.objectContaining({ id: opened }));
});

describe('in a browser', () => {
  const items = new Map<string, string>();
  const localStorage = {
    getItem: (key: string) => items.get(key) ?? null,
    setItem: (key: string, text: string) => void items.set(key, text),
    removeItem: (key: string) => void items.delete(key),
  };
  // A getter can throw on mere access to `localStorage`, and `configurable` lets the next call
  // define it again.
  const withStorage = (get: () => object) =>
    Object.defineProperty(window, 'localStorage', { get, configurable: true });

  test('when the storage is full, a new value lasts until the page closes', () => {
    const full = () => {
      throw new Error('QuotaExceededError');
    };
    withStorage(() => ({ ...localStorage, setItem: full }));
    // This older text stays in the storage, and the refused one must win over it.
    items.set('language', '"eng"');
    browserStorage.write('language', '"swa"');
    expect(browserStorage.read('language')).toBe('"swa"');
    withStorage(() => localStorage);
    browserStorage.remove('language');
    expect(browserStorage.read('language')).toBeNull();
  });

  test('when the storage is forbidden, values last until the page closes', () => {
    withStorage(() => {
      throw new Error('SecurityError');
    });
    expect(browserStorage.read('language')).toBeNull();
    browserStorage.write('language', '"swa"');
    expect(browserStorage.read('language')).toBe('"swa"');
    browserStorage.remove('language');
    expect(browserStorage.read('language')).toBeNull();
  });
});
