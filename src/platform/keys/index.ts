/** Only browsers have keyboard shortcuts. */
export function useKeys(_handler: (key: string) => boolean) {}

/** False, because on devices a dialog's `onRequestClose` is called for the back key. In browsers Escape calls it. */
export const dialogsHearEscape = false;
