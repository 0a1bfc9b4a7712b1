/** Must contain "/v1": for a stream with advertisements, the app replaces that and the rest of the address. */
export const mediaPath = 'media/v1';

export const licencePath = 'drm-service/v1/licence';

/**
 * For a sponsored film, returns the addresses of the stream without advertisements. The app then requests the stream
 * with advertisements itself.
 */
export const streamAddresses = (origin: string, name: string) => {
  const address = `${origin}/${mediaPath}/${name === 'sponsored' ? 'feature' : name}`;
  return { hls: `${address}.m3u8`, dash: `${address}.mpd` };
};
