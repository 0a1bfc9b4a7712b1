/** Only needed in browsers. Native apps save their data when they go to the background. */
export const onPageClose = (_listener: () => void) => () => {};
