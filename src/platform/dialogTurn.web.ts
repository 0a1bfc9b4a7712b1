/** Browsers can show several dialogs at once, so no dialog has to wait. */
export const useDialogTurn = (isWanted: boolean) => isWanted;
