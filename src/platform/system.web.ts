import { addressPrefix, addressSuffix } from './startAddress.web';

/** No page can close its browser: the app begins anew. */
export const exitApp = () => window.location.assign(`${addressPrefix}${addressSuffix}`);

/** No page can open the browser's settings. */
export const openAppSettings = async () => false;

/**
 * Opens web pages beside the app, and calls and mails in the program for them. Whether another app's own link would
 * lead anywhere a browser can't tell: it counts as closed.
 */
export async function openLink(address: string) {
  if (/^(https?|ftp):/.test(address)) window.open(address, '_blank', 'noopener');
  else if (/^(tel|mailto|sms|geo|maps):/.test(address)) window.location.assign(address);
  else return false;
  return true;
}
