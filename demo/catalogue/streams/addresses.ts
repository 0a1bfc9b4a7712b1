export const mediaPath = 'media';

/** Players ask the complete addresses; without an origin they would look beside the app. */
export const streamAddresses = (origin: string, name: string) => ({
  hls: `${origin}/${mediaPath}/${name}.m3u8`,
  dash: `${origin}/${mediaPath}/${name}.mpd`,
});
