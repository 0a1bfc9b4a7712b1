/** Does nothing, because native apps contain the player library. */
export const preloadVideoPlayer = () => {};
