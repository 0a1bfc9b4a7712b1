import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { usePaidGate } from '#/flows/subscription';
import { useRefresh } from '#/flows/useRefresh';
import { openPage } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { audioPlaybackService } from '#/platform/audio';
import { preloadVideoPlayer } from '#/platform/video/preload';
import { useFetched } from '#/services/fetched';
import { fetchRadioStations, type RadioStation } from '#/services/radio';
import { store } from '#/store';
import { getFullImagePath } from '#/store/images';
import { selectIsSignedIn } from '#/store/selectors';
import { useField } from '#/utils/observableRecord';

const { playback, addAudioTrack, seekToLiveEdge, pauseTrack, resetTrack } = audioPlaybackService;

/** Puts the station in place of what played before; nothing, when it has no stream. */
function load({
  contentId,
  title = '',
  radioName = title,
  playUrlDetail,
  ...station
}: RadioStation) {
  const url = playUrlDetail?.hls?.fairplay;
  if (!url) return resetTrack();
  const picture = getFullImagePath(station.thumbnailImage || station.boxCoverImage);
  addAudioTrack({ id: contentId, url, title: radioName, picture });
}

/** The stations of the radio tab, the chosen one and its sound. The sound ends with the tab, not with the app. */
export function useRadio(linkToPage: string, wantedId?: string) {
  const { answer: stations, hasFailed, reload } = useFetched(() => fetchRadioStations(linkToPage));
  useRefresh(reload);
  const [chosenId, choose] = useState(wantedId);
  useEffect(() => {
    if (wantedId) choose(wantedId);
  }, [wantedId]);
  const selected = stations?.find(({ contentId }) => contentId === chosenId) ?? stations?.[0];

  const state = useField(playback, 'state');
  const gate = usePaidGate({ tvodSource: 'home' });
  useEffect(preloadVideoPlayer, []);
  useFocusEffect(useCallback(() => resetTrack, []));

  async function play(station: RadioStation) {
    if (!selectIsSignedIn(store.getState())) {
      openPage(routeNames.SIGN_IN_COMPONENT, { fromScreen: 'Radio Screen' });
      return;
    }
    if (!(await gate.admits({ ...station, contentType: 'channel' }))) return;
    choose(station.contentId);
    if (playback.get('track')?.id !== station.contentId) load(station);
    seekToLiveEdge();
  }

  return {
    stations,
    hasFailed,
    reload,
    selected,
    state,
    play,
    toggle() {
      if (state === 'playing' || state === 'buffering') pauseTrack();
      else if (selected) play(selected);
    },
    sheet: gate.sheet,
  };
}

export type Radio = ReturnType<typeof useRadio>;
