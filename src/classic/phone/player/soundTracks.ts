import platformFlags from '#/platform/flags';
import { supportedMediaTypeStore } from '#/platform/supportedMediaTypes';
import type { AudioEntry } from '#/player/tracks/entries';

/** On Android, leaves out duplicates, tracks without a name, and tracks that the device can't decode. */
export function filterSupportedAudioTracks(tracks: AudioEntry[]) {
  const types = supportedMediaTypeStore.get();
  // iOS only reports tracks that it can decode.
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
