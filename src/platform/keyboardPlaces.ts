/** Devices keep the focus of each page themselves. */
export const keepKeyboardPlaces = (_currentPage: () => string | undefined) => () => {};

export const returnKeyboard = () => {};
