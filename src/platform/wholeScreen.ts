/** Does nothing on devices: there, the player fills the screen when the device is rotated. */
export function enterWholeScreen() {}
export function leaveWholeScreen() {}

/** Returns whether the app fills the screen, or undefined where it can't request that. */
export const useWholeScreen = (): boolean | undefined => undefined;
