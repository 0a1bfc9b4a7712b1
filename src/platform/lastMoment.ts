/** Devices tell that the app goes to the background, which is early enough. */
export const onLastMoment = (_listener: () => void) => () => {};
