/** Only needed in browsers. In native apps, the player fills the screen when the device is rotated. */
export function enterWholeScreen() {}
export function leaveWholeScreen() {}

/** Only browsers have a full-screen mode that the app can switch on and off. */
export const useWholeScreen = (): boolean | undefined => undefined;
