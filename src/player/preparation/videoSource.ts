/*
 * Decides whether a title has a playable stream and builds the source for the video view.
 * `isPlayable` and `videoSource` both get the address from `streamAddress`, but only the former
 * checks its extension and placeholders. Callers that need a valid address must therefore ask
 * `isPlayable` as well.
 */
import { VIDEO_STREAM_EXTENSIONS } from '#/constants/playback';
import platformFlags from '#/platform/flags';
import type { VideoSource } from '#/platform/video/types';
import type { PlaybackUrls } from '#/services/readers/title';
import { getVideoStreamUrlExtension } from '#/utils/streams';
import type { PlayerContent } from '../types';
import { streamAddress } from './streamAddress';

/**
 * Depends on the platform alone, not on the extension of the address.
 */
const streamType = platformFlags.isIOS ? 'm3u8' : 'mpd';

export function checkVideoStreamUrlIsValid(url?: string) {
  const extension = getVideoStreamUrlExtension(url);
  return (
    !!url &&
    Object.values<string | undefined>(VIDEO_STREAM_EXTENSIONS).includes(extension) &&
    !(extension === VIDEO_STREAM_EXTENSIONS.MPD && platformFlags.isIOS) &&
    // Some addresses are templates in which the backend hasn't filled in the placeholders.
    !url.includes('{{content')
  );
}

export const isPlayable = (urls?: PlaybackUrls) => checkVideoStreamUrlIsValid(streamAddress(urls));

export function videoSource(
  { playbackUrl, drmCredentials }: Pick<PlayerContent, 'playbackUrl' | 'drmCredentials'>,
  startPosition?: number,
): VideoSource | undefined {
  const address = streamAddress(playbackUrl);
  if (!address) return undefined;
  // The token is appended unchanged, so it must bring its own question mark: 'film.mpd' and
  // '?token=1' give 'film.mpd?token=1'.
  return {
    uri: `${address}${drmCredentials?.cdnToken ?? ''}`,
    type: streamType,
    startPosition,
    drm: drmCredentials?.drm
      ? {
          licenseServer: platformFlags.isIOS
            ? drmCredentials.fairPlayLicenseServer
            : drmCredentials.widevineLicenseServer,
          certificateUrl: drmCredentials.certificateURL,
          authorization: drmCredentials.authXmlToken,
        }
      : undefined,
  };
}
