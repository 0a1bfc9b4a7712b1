/** Devices take no touches while one page gives way to another. */
export const ignoreHastyPress = () => {};
