import { uuid } from 'expo-modules-core';
import * as SecureStore from 'expo-secure-store';
import { createMMKV } from 'react-native-mmkv';
import type { TextStorage } from './textStorage.types';

const KEY_NAME = 'storageKey';
/** The background audio service may start the app while the device is locked. */
const KEY_OPTIONS: SecureStore.SecureStoreOptions = {
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

/** The storage holds tokens, so its file is encrypted with a key that only the system's secure store knows. */
function encryptionKey(): string {
  try {
    const kept = SecureStore.getItem(KEY_NAME, KEY_OPTIONS);
    if (kept) return kept;
  } catch {
    // A key that can't be read any more is replaced; what it encrypted is lost.
  }
  const key = uuid.v4().replaceAll('-', '');
  try {
    SecureStore.setItem(KEY_NAME, key, KEY_OPTIONS);
  } catch {
    // The storage then lasts until the app closes.
  }
  return key;
}

const storage = createMMKV({
  id: 'mivo',
  encryptionKey: encryptionKey(),
  encryptionType: 'AES-256',
});

export const textStorage: TextStorage = {
  read: (key) => storage.getString(key) ?? null,
  write: (key, text) => storage.set(key, text),
  remove: (key) => {
    storage.remove(key);
  },
  // An app has one window.
  onChangedElsewhere: () => {},
};
