/** Only browsers have keyboard shortcuts. */
export function useKeys(_handler: (key: string) => boolean) {}

/** Whether a dialog's `onRequestClose` is called for the Escape key. On devices it is called for the back key. */
export const dialogsHearEscape = false;
