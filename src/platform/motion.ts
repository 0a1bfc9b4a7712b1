/** Devices move things without the script's help. */
export const hasNativeDriver = true;
