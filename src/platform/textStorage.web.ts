import { deviceKind } from './deviceKind';
import type { TextStorage } from './textStorage.types';

/** Texts that `localStorage` has refused, because it is full or forbidden. They last until the page closes. */
const refused = new Map<string, string>();

function attempt<T>(use: (storage: Storage) => T): T | null {
  try {
    return use(window.localStorage);
  } catch {
    return null;
  }
}

/** Keeps the data of the television app and the phone app apart, because both may run in the same browser. */
const storageKey = (key: string) => (deviceKind === 'tv' ? `tv.${key}` : key);

export const textStorage: TextStorage = {
  read: (key) => refused.get(key) ?? attempt((storage) => storage.getItem(storageKey(key))),
  write: (key, text) => {
    const written = attempt((storage) => {
      storage.setItem(storageKey(key), text);
      return true;
    });
    if (written) refused.delete(key);
    else refused.set(key, text);
  },
  remove: (key) => {
    refused.delete(key);
    attempt((storage) => storage.removeItem(storageKey(key)));
  },
  onChangedElsewhere: (key, react) => {
    window.addEventListener('storage', (event) => {
      // The key is null when the whole storage was cleared.
      if (event.key === storageKey(key) || event.key === null) react();
    });
    // "Back" may restore a page from the browser's back/forward cache, where it has missed all storage events.
    window.addEventListener('pageshow', ({ persisted }) => persisted && react());
  },
};
