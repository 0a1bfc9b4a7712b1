/** Only needed in browsers. Native apps save their data when they go to the background. */
export const onLastMoment = (_listener: () => void) => () => {};
