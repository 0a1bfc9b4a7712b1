import { loadLibrary } from './library.web';

/** Loads the player library, so that it is ready when the user presses play. */
export const preloadVideoPlayer = () => void loadLibrary().catch(() => {});
