/** Does nothing on devices: there, the player fills the screen when the device is rotated. */
export function enterWholeScreen() {}
export function leaveWholeScreen() {}

/** Undefined, because the app can't switch to full screen by itself here. */
export const useWholeScreen = (): boolean | undefined => undefined;
