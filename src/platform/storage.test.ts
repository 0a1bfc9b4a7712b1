import { LocalStorageService } from './storage';
import { textStorage as deviceStorage } from './textStorage';
import { textStorage as browserStorage } from './textStorage.web';

test('a value comes back as it was, a damaged one as nothing', () => {
  LocalStorageService.setItem('tokens', { accessToken: 'a' });
  expect(LocalStorageService.getItem('tokens')).toEqual({ accessToken: 'a' });
  deviceStorage.write('tokens', '{"accessToken":"a');
  expect(LocalStorageService.getItem('tokens')).toBeNull();
  LocalStorageService.setItem('tokens', undefined);
  expect(deviceStorage.read('tokens')).toBeNull();
});

describe('in a browser', () => {
  const items = new Map<string, string>();
  const localStorage = {
    getItem: (key: string) => items.get(key) ?? null,
    setItem: (key: string, text: string) => void items.set(key, text),
    removeItem: (key: string) => void items.delete(key),
  };
  const withStorage = (get: () => object) =>
    Object.defineProperty(window, 'localStorage', { get, configurable: true });

  test('a full storage keeps a value until the page closes', () => {
    const full = () => {
      throw new Error('QuotaExceededError');
    };
    withStorage(() => ({ ...localStorage, setItem: full }));
    items.set('language', '"eng"');
    browserStorage.write('language', '"swa"');
    expect(browserStorage.read('language')).toBe('"swa"');
    withStorage(() => localStorage);
    browserStorage.remove('language');
    expect(browserStorage.read('language')).toBeNull();
  });

  test('a forbidden storage changes nothing for the page', () => {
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
