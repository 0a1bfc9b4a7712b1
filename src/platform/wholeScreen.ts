/** Only needed in browsers. In native apps, the player fills the screen when the device is rotated. */
export function enterWholeScreen() {}
export function leaveWholeScreen() {}

export const useWholeScreen = (): boolean | undefined => undefined;
