/** Devices are turned by the stacks, which know how each page wants to be held. */
export function turnDevice(_isLandscape: boolean) {}
