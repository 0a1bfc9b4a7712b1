/** The service for streams with advertisements returns addresses that start at "/v1", so this path must contain it. */
export const mediaPath = 'media/v1';

export const licencePath = 'drm-service/v1/licence';

/**
 * Returns complete addresses, because the app has another path than the streams. The address of a sponsored stream
 * plays without advertisements: the app gets another one when it opens an ad session.
 */
export const streamAddresses = (origin: string, name: string) => {
  const address = `${origin}/${mediaPath}/${name === 'sponsored' ? 'feature' : name}`;
  return { hls: `${address}.m3u8`, dash: `${address}.mpd` };
};
