/** Does nothing on devices: there the app saves its data when it goes to the background. */
export const onLastMoment = (_listener: () => void) => () => {};
