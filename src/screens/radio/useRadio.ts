/*
 * Runs the radio page: it fetches the stations, works out the selected one and controls the shared
 * audio player. The selection lives in the route's `stationId` and not in React state, so a link
 * or the way back from sign-in can set it. A press passes the sign-in check and the paid gate
 * before it selects, loads and plays a station. The playback state is read from the audio service,
 * so the page also follows changes that start elsewhere.
 */
import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { failureToast, holdPlayerOpen, refusalToast } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { signInFor } from '#/flows/signInFor';
import { usePaidGate } from '#/flows/subscription';
import { useText } from '#/localisation';
import { routeNames } from '#/navigation/routes';
import { audioPlaybackService } from '#/platform/audio';
import { useNetworkState } from '#/platform/network';
import { preloadVideoPlayer } from '#/platform/video/preload';
import { useFetched } from '#/services/fetching/fetched';
import { useLatest } from '#/services/fetching/latest';
import { useRefresh } from '#/services/fetching/refresh';
import { fetchRadioData, type RadioStation } from '#/services/radio';
import { store } from '#/store';
import { getFullImagePath } from '#/store/images';
import { selectIsSignedIn } from '#/store/selectors';
import type { MenuItem } from '#/store/types';
import { useToday } from '#/utils/clock';
import { useField } from '#/utils/observableRecord';

const { playback, addAudioTrack, seekToLiveEdge, pauseTrack, resetTrack } = audioPlaybackService;

/**
 * Hands a station's stream to the audio player. `title` stands in if `radioName` is undefined.
 */
function load({
  contentId,
  title = '',
  radioName = title,
  playUrlDetail,
  ...station
}: RadioStation) {
  const url = playUrlDetail?.hls?.fairplay;
  // Without a stream the former station's track is removed as well; otherwise it would go on
  // playing under the name of the newly selected station.
  if (!url) {
    resetTrack();
    failureToast(undefined);
    return;
  }
  const picture = getFullImagePath(station.thumbnailImage || station.boxCoverImage);
  addAudioTrack({ id: contentId, url, title: radioName, picture });
}

/** With `plays` the station plays at once: the viewer has chosen it elsewhere, or before they signed in or paid. */
type RadioParams = Partial<MenuItem> & { stationId?: string; plays?: boolean };

/** Playback stops when the viewer leaves the tab, but not when the app goes to the background. */
export function useRadio() {
  const text = useText();
  const navigation = useNavigation();
  const { name: tab, params } = useRoute();
  const { linkToPage = '', stationId, plays } = (params ?? {}) as RadioParams;
  const { answer: stations, hasFailed, reload } = useFetched(() => fetchRadioData(linkToPage));
  useRefresh(reload);
  const today = useToday();
  const lastDay = useRef(today);
  // biome-ignore lint/correctness/useExhaustiveDependencies: stations hold one day’s programmes, so midnight needs a new request
  useEffect(() => {
    // The first run finds the same day and sends no second request; `useFetched` already loads the
    // stations.
    if (today !== lastDay.current) reload();
    lastDay.current = today;
  }, [today]);
  // An unknown or missing `stationId` selects the first station. The result is undefined while
  // loading and for an empty list.
  const selected = stations?.find(({ contentId }) => contentId === stationId) ?? stations?.[0];

  const state = useField(playback, 'state');
  const gate = usePaidGate({ tvodSource: 'home' });
  useEffect(preloadVideoPlayer, []);
  // While the radio is on, `holdPlayerOpen` keeps the offline notice from covering the button that stops the radio.
  const isOn = state === 'playing' || state === 'buffering';
  useEffect(() => (isOn ? holdPlayerOpen() : undefined), [isOn]);
  // Being offline alone is no reason for a notice: buffered sound can still play. The viewer is
  // told once the player has to wait for data.
  const isCutOff = !useNetworkState() && state === 'buffering';
  useEffect(() => {
    if (isCutOff) refusalToast(text('no_internet_connection'), text('goes_on_when_connected'));
  }, [isCutOff, text]);
  const latest = useLatest();
  useFocusEffect(
    useCallback(
      () => () => {
        // A press may still be waiting for the paid gate, so it is cancelled along with the track.
        // Otherwise the radio could start after the viewer has left.
        latest.cancel();
        resetTrack();
      },
      [latest],
    ),
  );

  async function radioStationPressed(station: RadioStation) {
    if (!selectIsSignedIn(store.getState())) {
      // After sign-in the page opens with these parameters, and the effect below then plays the
      // station that was pressed.
      const place = { screen: tab, params: { stationId: station.contentId, plays: true } };
      signInFor({ page: { name: routeNames.HOME_SCREEN, params: place } }, 'Radio Screen');
      return;
    }
    if (!(await latest(gate.admits({ ...station, contentType: V3_CONTENT_TYPE.RADIO })))) return;
    // Follows the gate, so a station that the viewer isn't admitted to doesn't become the selected
    // one.
    navigation.setParams({ stationId: station.contentId } as object);
    // A station that is already loaded, for example after a pause, keeps its track and just moves
    // to the live edge.
    if (playback.get('track')?.id !== station.contentId) load(station);
    seekToLiveEdge();
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: only once, when the stations are loaded
  useEffect(() => {
    // Runs again when `selected` first appears, since `plays` can arrive before the stations have
    // loaded.
    if (!plays || !selected) return;
    // Clears the wish before acting on it, so that it starts the radio once. A viewer who is still
    // signed out isn't sent to sign-in again.
    navigation.setParams({ plays: undefined } as object);
    if (selectIsSignedIn(store.getState())) radioStationPressed(selected);
  }, [plays, !selected]);

  return {
    stations,
    hasFailed,
    reload,
    selected,
    state,
    radioStationPressed,
    togglePlayback() {
      // Buffering counts as on, so a press also stops a station that hasn't begun to sound.
      if (isOn) pauseTrack();
      else if (selected) radioStationPressed(selected);
    },
    sheet: gate.sheet,
  };
}

export type Radio = ReturnType<typeof useRadio>;
