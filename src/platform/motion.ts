/** Devices move things without the script's help. */
export const hasNativeDriver = true;

/** Whether a closed dialog may take its time to go. */
export const dialogsFadeOut = true;
