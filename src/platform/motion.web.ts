export const hasNativeDriver = false;

/** In a browser it would hold on to the focus and to the keys for as long as it can be seen. */
export const dialogsFadeOut = false;
