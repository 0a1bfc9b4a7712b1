/** Tells the demo's page, which shows the app in the frame of a device, to rotate that frame. */
export function turnDevice(isLandscape: boolean) {
  if (window.parent !== window) window.parent.postMessage({ isLandscape }, window.location.origin);
}
