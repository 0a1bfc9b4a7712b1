/** What follows the last dot of a URL; nothing without a URL. */
export function getVideoStreamUrlExtension(url?: string) {
  if (!url) return undefined;
  const lastDot = url.lastIndexOf('.');
  return lastDot < 0 ? '' : url.slice(lastDot + 1);
}
