import { textStorage } from './textStorage';

/** Values kept on the device as JSON text. All calls are synchronous and none fails. */
export const LocalStorageService = {
  /** The value, or null when the key is missing or its text is damaged. */
  getItem<T>(key: string): T | null {
    const text = textStorage.read(key);
    if (!text) return null;
    try {
      return JSON.parse(text) as T;
    } catch {
      return null;
    }
  },
  /** Keeps a value; nothing as value removes the key. */
  setItem(key: string, value: unknown): void {
    const text = JSON.stringify(value);
    if (text === undefined) textStorage.remove(key);
    else textStorage.write(key, text);
  },
  removeItem: textStorage.remove,
  onChangedElsewhere: textStorage.onChangedElsewhere,
};
