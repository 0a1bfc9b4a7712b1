/*
 * Starts loading the library ahead of playback and ignores a failure.
 */
import { loadLibrary } from './library.web';

export const preloadVideoPlayer = () => void loadLibrary().catch(() => {});
