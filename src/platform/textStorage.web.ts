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

export const textStorage: TextStorage = {
  read: (key) => refused.get(key) ?? attempt((storage) => storage.getItem(key)),
  write: (key, text) => {
    const written = attempt((storage) => {
      storage.setItem(key, text);
      return true;
    });
    if (written) refused.delete(key);
    else refused.set(key, text);
  },
  remove: (key) => {
    refused.delete(key);
    attempt((storage) => storage.removeItem(key));
  },
};
