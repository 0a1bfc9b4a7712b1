import platformFlags from '#/platform/flags';
import { supportedMediaTypeStore } from '#/platform/supportedMediaTypes';
import type { AudioEntry } from '#/player/tracks/entries';

/** The sound that this device can decode, each title and language once. Apple's video view lists no other. */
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
