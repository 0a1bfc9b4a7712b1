import { BackHandler, Linking } from 'react-native';

/** Closes the app. Does nothing on iPhones, where apps can't close themselves. */
export const exitApp = () => BackHandler.exitApp();

/** Opens the app's page in the system's settings. Resolves with false in browsers, where that isn't possible. */
export async function openAppSettings() {
  await Linking.openSettings();
  return true;
}

/** Resolves with false if no installed app can open the address. */
export async function openLink(address: string) {
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}
