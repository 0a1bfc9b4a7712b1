import { addressPrefix, addressSuffix } from './startAddress.web';

/** Restarts the app, because a page can't close its browser tab. */
export const exitApp = () => window.location.assign(`${addressPrefix}${addressSuffix}`);

/** A page can't open the browser's settings. */
export const openAppSettings = async () => false;

/**
 * Opens web pages in a new tab, and phone numbers, mail addresses and the like in the program for them. Resolves with
 * false for links to other apps: a browser can't tell whether such an app is installed.
 */
export async function openLink(address: string) {
  if (/^(https?|ftp):/.test(address)) window.open(address, '_blank', 'noopener');
  else if (/^(tel|mailto|sms|geo|maps):/.test(address)) window.location.assign(address);
  else return false;
  return true;
}

/** Browsers have no in-app browser, so the page opens in a new tab. */
export const openLinkInApp = (address: string) => openLink(address);
