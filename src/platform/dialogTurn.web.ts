/** Browsers show as many dialogs as they are asked to. */
export const useDialogTurn = (isWanted: boolean) => isWanted;
