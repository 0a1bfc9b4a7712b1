/** A browser closes its pages itself. */
export const exitApp = () => {};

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
