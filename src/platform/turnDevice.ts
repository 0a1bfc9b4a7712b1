/** Only needed in browsers. In native apps, each page's `orientation` option in the navigator rotates the screen. */
export function turnDevice(_isLandscape: boolean) {}
