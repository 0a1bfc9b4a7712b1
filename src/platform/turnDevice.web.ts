/** Nobody turns a monitor. The page that shows the app as a device can, and is told what the hand would do. */
export function turnDevice(isLandscape: boolean) {
  if (window.parent !== window) window.parent.postMessage({ isLandscape }, window.location.origin);
}
