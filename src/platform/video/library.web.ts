/** The player library is large, so it is only loaded when the user is about to play something. */
export const loadLibrary = async () =>
  (await import('shaka-player/dist/shaka-player.compiled-es2021')).default;
