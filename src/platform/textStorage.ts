import { uuid } from 'expo-modules-core';
import * as SecureStore from 'expo-secure-store';
import { createMMKV, deleteMMKV } from 'react-native-mmkv';
import type { TextStorage } from './textStorage.types';

const KEY_NAME = 'storageKey';
/** The background audio service may start the app while the device is locked. */
const KEY_OPTIONS: SecureStore.SecureStoreOptions = {
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

function keptKey() {
  try {
    return SecureStore.getItem(KEY_NAME, KEY_OPTIONS);
  } catch {
    // A key that can't be read any more is replaced; what it encrypted is lost.
    return null;
  }
}

/** The storage holds tokens, so its file is encrypted with a key that only the system's secure store knows. */
function openStorage() {
  const open = (id: string, encryptionKey: string) =>
    createMMKV({ id, encryptionKey, encryptionType: 'AES-256' });

  const kept = keptKey();
  if (kept) return open('mivo', kept);

  const key = uuid.v4().replaceAll('-', '');
  let id = 'mivo';
  try {
    SecureStore.setItem(KEY_NAME, key, KEY_OPTIONS);
  } catch {
    // The storage then lasts until the app closes.
    id = 'passing';
  }
  // A backup brings the file to another device, but not its key: what is added to it there can't be read again.
  deleteMMKV(id);
  return open(id, key);
}

const storage = openStorage();

export const textStorage: TextStorage = {
  read: (key) => storage.getString(key) ?? null,
  write(key, text) {
    try {
      storage.set(key, text);
    } catch {
      // The device is full.
    }
  },
  remove: (key) => {
    storage.remove(key);
  },
  // An app has one window.
  onChangedElsewhere: () => {},
};
