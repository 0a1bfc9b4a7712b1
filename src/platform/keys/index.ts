/** Only browsers have keyboard shortcuts. */
export function useKeys(_handler: (key: string) => boolean) {}

/** Whether `Modal` calls `onRequestClose` for the Escape key. In native apps only the back key has this effect. */
export const dialogsHearEscape = false;
