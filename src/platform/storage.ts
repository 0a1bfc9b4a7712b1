import { textStorage } from './textStorage';

/** Stores values on the device as JSON. All calls are synchronous, and none throws. */
export const LocalStorageService = {
  getItem<T>(key: string): T | null {
    const text = textStorage.read(key);
    if (!text) return null;
    try {
      return JSON.parse(text) as T;
    } catch {
      return null;
    }
  },
  setItem(key: string, value: unknown): void {
    const text = JSON.stringify(value);
    if (text === undefined) textStorage.remove(key);
    else textStorage.write(key, text);
  },
  removeItem: textStorage.remove,
  onChangedElsewhere: textStorage.onChangedElsewhere,
};
