/** Devices give a player the whole screen as they turn. */
export function enterWholeScreen() {}
export function leaveWholeScreen() {}

/** Whether the app has the whole screen; nothing where it can't ask for that. */
export const useWholeScreen = (): boolean | undefined => undefined;
