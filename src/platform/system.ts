import { BackHandler, Linking } from 'react-native';

/** Leaves the app where the system allows it: iPhones and browsers keep it open. */
export const exitApp = () => BackHandler.exitApp();

/** Hands an address to the system; false when nothing can open it. */
export async function openLink(address: string) {
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}
