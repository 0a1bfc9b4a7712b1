import { deviceKind } from './deviceKind';
import type { TextStorage } from './textStorage.types';

/** What a full or forbidden storage refused: it lasts until the page closes. */
const refused = new Map<string, string>();

function attempt<T>(use: (storage: Storage) => T): T | null {
  try {
    return use(window.localStorage);
  } catch {
    return null;
  }
}

/** A television is signed in by a phone: in one browser, both keep their own. */
const placeOf = (key: string) => (deviceKind === 'tv' ? `tv.${key}` : key);

export const textStorage: TextStorage = {
  read: (key) => refused.get(key) ?? attempt((storage) => storage.getItem(placeOf(key))),
  write: (key, text) => {
    const written = attempt((storage) => {
      storage.setItem(placeOf(key), text);
      return true;
    });
    if (written) refused.delete(key);
    else refused.set(key, text);
  },
  remove: (key) => {
    refused.delete(key);
    attempt((storage) => storage.removeItem(placeOf(key)));
  },
  onChangedElsewhere: (key, react) => {
    window.addEventListener('storage', (event) => {
      // Without a key everything was removed.
      if (event.key === placeOf(key) || event.key === null) react();
    });
    // Browsers keep a page that was left, and "back" shows it as it was: it has heard nothing meanwhile.
    window.addEventListener('pageshow', ({ persisted }) => persisted && react());
  },
};
