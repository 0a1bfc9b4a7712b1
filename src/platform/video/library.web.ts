/** The player library is large: it comes when somebody is about to watch something. */
export const loadLibrary = async () =>
  (await import('shaka-player/dist/shaka-player.compiled-es2021')).default;
