/** Does nothing, because on devices the player library is part of the app. */
export const preloadVideoPlayer = () => {};
