import { uuid } from 'expo-modules-core';
import * as SecureStore from 'expo-secure-store';
import { createMMKV, deleteMMKV } from 'react-native-mmkv';
import type { TextStorage } from './textStorage.types';

const KEY_NAME = 'storageKey';
/** Lets the background audio service read the encryption key if it starts the app while the device is locked. */
const KEY_OPTIONS: SecureStore.SecureStoreOptions = {
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

function keptKey() {
  try {
    return SecureStore.getItem(KEY_NAME, KEY_OPTIONS);
  } catch {
    // The key can't be read any more: `openStorage` creates a new one and deletes the data encrypted with the old one.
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
    // The key can't be stored, so this uses a temporary storage instead of deleting the data in "mivo".
    id = 'passing';
  }
  // Deletes data that was encrypted with a lost key, for instance after a backup was restored.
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
      // The device's storage is full. The text is lost, because no call may throw.
    }
  },
  remove: (key) => {
    storage.remove(key);
  },
  // A native app has no second window that can change the storage.
  onChangedElsewhere: () => {},
};
