import platformFlags from '#/platform/flags';
import { supportedMediaTypeStore } from '#/platform/supportedMediaTypes';
import type { AudioEntry } from '#/player/tracks/entries';

/**
 * Returns the audio tracks that the device can decode, without those that repeat a title or a language. On Apple's
 * devices all tracks are returned, because their video view only reports tracks that it can decode.
 */
export function filterSupportedAudioTracks(tracks: AudioEntry[]) {
  const types = supportedMediaTypeStore.get();
  if (platformFlags.isIOS || types.length === 0) return tracks;
  const supported = tracks.filter(
    ({ mediaType = '', title, language }) => types.includes(mediaType) && (title || language),
  );
  return supported.filter(
    ({ title, language }, place) =>
      !supported
        .slice(0, place)
        .some((earlier) => earlier.title === title || earlier.language === language),
  );
}
