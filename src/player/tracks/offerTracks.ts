import platformFlags from '#/platform/flags';
import type { LoadEvent } from '#/platform/video/types';
import { store } from '#/store';
import { selectConfig } from '#/store/selectors';
import type { PlayerControlStore } from '../controlStore';
import { fetchHLSPlaylist } from './hlsQualities';
import { heightToBeginWith } from './televisionQuality';
import { chooseTracks, listTracks, selectionsAhead, type WantedTracks } from './trackLists';

/** What the viewer has chosen, also if the current stream lacks it. */
export function wantedTracks(control$: PlayerControlStore): WantedTracks {
  const audio = control$.get('selectedAudioTrack');
  const subtitles = control$.get('selectedTextTrack');
  const quality = control$.get('selectedVideoTrack');
  const { value: audioLanguage, title: audioTitle } = audio.wanted ?? audio;
  const { value: subtitleLanguage, title: subtitleTitle } = subtitles.wanted ?? subtitles;
  const videoHeight = quality.wanted || quality.height || undefined;
  return { audioLanguage, audioTitle, subtitleLanguage, subtitleTitle, videoHeight };
}

/** Called before a stream has loaded, so that playback starts in the right languages and quality. */
export function wantTracks(control$: PlayerControlStore, wanted: WantedTracks) {
  const videoHeight = heightToBeginWith(wanted.videoHeight);
  control$.assign(selectionsAhead({ ...wanted, videoHeight }));
}

/** Called when a stream has loaded. Selects the wanted languages and quality if the stream has them. */
export async function offerTracks(control$: PlayerControlStore, event: LoadEvent, address = '') {
  const titles = selectConfig(store.getState())?.config?.languageCodeMapping;
  const wanted = wantedTracks(control$);
  const offer = (tracks: LoadEvent) => {
    const lists = listTracks(tracks, titles);
    control$.assign({ ...lists, ...chooseTracks(lists, wanted) });
  };
  offer(event);
  // The video view of Apple devices doesn't report the qualities, so they are read from the playlist.
  const videoTracks = platformFlags.isIOS && (await fetchHLSPlaylist(address));
  if (videoTracks) offer({ ...event, videoTracks });
}
