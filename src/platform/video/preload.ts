/** On devices the player is part of the app. */
export const preloadVideoPlayer = () => {};
