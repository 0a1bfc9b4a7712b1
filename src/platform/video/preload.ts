/** Devices bring their player with them. */
export const preloadVideoPlayer = () => {};
