import platformFlags from '#/platform/flags';
import type { LoadEvent } from '#/platform/video/types';
import { store } from '#/store';
import { selectConfig } from '#/store/selectors';
import type { PlayerControlStore } from '../controlStore';
import { fetchHLSPlaylist } from './hlsQualities';
import { heightToBeginWith } from './televisionQuality';
import { chooseTracks, listTracks, selectionsAhead, type WantedTracks } from './trackLists';

/** What the viewer watches with now, or wants to. */
export const currentTracks = (control$: PlayerControlStore): WantedTracks => ({
  audioLanguage: control$.get('selectedAudioTrack').value,
  subtitleLanguage: control$.get('selectedTextTrack').value,
  videoHeight: control$.get('selectedVideoTrack').height || undefined,
});

/** Before a stream has named its tracks: it then begins with the right ones. */
export function wantTracks(control$: PlayerControlStore, wanted: WantedTracks) {
  const videoHeight = heightToBeginWith(wanted.videoHeight);
  control$.assign(selectionsAhead({ ...wanted, videoHeight }));
}

/** Offers what a loaded stream has to choose from, and chooses what comes closest to the viewer's wishes. */
export async function offerTracks(control$: PlayerControlStore, event: LoadEvent, address = '') {
  const titles = selectConfig(store.getState())?.config?.languageCodeMapping;
  const wanted = currentTracks(control$);
  const offer = (tracks: LoadEvent) => {
    const lists = listTracks(tracks, titles);
    control$.assign({ ...lists, ...chooseTracks(lists, wanted) });
  };
  offer(event);
  // Apple's video view names no qualities.
  const videoTracks = platformFlags.isIOS && (await fetchHLSPlaylist(address));
  if (videoTracks) offer({ ...event, videoTracks });
}
