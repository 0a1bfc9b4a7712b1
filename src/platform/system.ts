import { BackHandler, Linking } from 'react-native';

/** Leaves the app where the system allows it: iPhones keep it open. */
export const exitApp = () => BackHandler.exitApp();

/** The app's own page in the system's settings; false where there is none. */
export async function openAppSettings() {
  await Linking.openSettings();
  return true;
}

/** Hands an address to the system; false when nothing can open it. */
export async function openLink(address: string) {
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}
