import { loadLibrary } from './library.web';

/** Fetches what playing needs, so that it is there when the viewer presses play. */
export const preloadVideoPlayer = () => void loadLibrary().catch(() => {});
