/** Only browsers have keyboard shortcuts. */
export function useKeys(_handler: (key: string) => boolean) {}

/**
 * Whether `Modal` calls `onRequestClose` for the Escape key, as in browsers. In native apps it does so for the back key.
 */
export const dialogsHearEscape = false;
