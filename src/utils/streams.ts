import platformFlags from '#/platform/flags';

/** Ignores the query, which may contain the token or the start time of the stream. */
export function getVideoStreamUrlExtension(url = '') {
  const [path = ''] = url.split(/[?#]/);
  const lastDot = path.lastIndexOf('.');
  return lastDot < 0 ? '' : path.slice(lastDot + 1);
}

interface PlayableRecord {
  isEpisode?: boolean;
  drm?: boolean;
  playUrl?: string;
  hlsPlayUrl?: string;
  dashPlayUrl?: string;
  episodeDRM?: boolean;
  episodePlayUrl?: string;
  episodeHlsPlayUrl?: string;
  episodeDashPlayUrl?: string;
}

/**
 * Returns the URL of the stream without advertisements, in the format that this device plays.
 * @public
 */
export function getPlayUrlWithDRMCheck(record: PlayableRecord) {
  const { drm, playUrl, hlsPlayUrl, dashPlayUrl } = record.isEpisode
    ? {
        drm: record.episodeDRM,
        playUrl: record.episodePlayUrl,
        hlsPlayUrl: record.episodeHlsPlayUrl,
        dashPlayUrl: record.episodeDashPlayUrl,
      }
    : record;
  if (!drm) return playUrl;
  return platformFlags.isIOS ? hlsPlayUrl : dashPlayUrl;
}
