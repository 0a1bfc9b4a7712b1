/** What opens a stream with advertisements gives addresses from "/v1" on. */
export const mediaPath = 'media/v1';

export const licencePath = 'drm-service/v1/licence';

/**
 * Players ask the complete addresses; without an origin they would look beside the app. Advertisements have to be
 * asked for: until then a sponsored stream is the title alone.
 */
export const streamAddresses = (origin: string, name: string) => {
  const address = `${origin}/${mediaPath}/${name === 'sponsored' ? 'feature' : name}`;
  return { hls: `${address}.m3u8`, dash: `${address}.mpd` };
};
