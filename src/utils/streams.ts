import platformFlags from '#/platform/flags';

/** What follows the last dot of a URL; nothing without a URL. */
export function getVideoStreamUrlExtension(url?: string) {
  if (!url) return undefined;
  const lastDot = url.lastIndexOf('.');
  return lastDot < 0 ? '' : url.slice(lastDot + 1);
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
 * The address of a title, channel or episode without advertising in it, as this device plays it.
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
