import type { ViewStyle } from 'react-native';

/** Devices move things without the script's help. */
export const hasNativeDriver = true;

/** Whether a closed dialog may take its time to go. */
export const dialogsFadeOut = true;

/** For a view whose size or opacity changes with its state: televisions do it at once. */
export const softly: ViewStyle = {};
