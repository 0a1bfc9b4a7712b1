/** Phones and tablets have no keyboard that a page would listen to. */
export function useKeys(_handler: (key: string) => boolean) {}

/** Whether it is Escape that asks a dialog to close. On devices it is the back key. */
export const dialogsHearEscape = false;
