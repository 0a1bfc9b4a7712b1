import { BackHandler, Linking } from 'react-native';

/** Does nothing on iPhones, where apps can't close themselves. */
export const exitApp = () => BackHandler.exitApp();

/** In browsers this resolves with false, because a page can't open the settings. */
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

/**
 * Opens a web page in an in-app browser, or outside the app if the device has none. On iPhones and iPads the promise
 * resolves when the viewer closes the in-app browser.
 */
export async function openLinkInApp(address: string) {
  try {
    const { openBrowserAsync } = await import('expo-web-browser');
    await openBrowserAsync(address);
  } catch {
    await openLink(address);
  }
}
