import type { VideoEvents } from '#/platform/video/types';
import { store } from '#/store';
import { selectConfig, selectSession } from '#/store/selectors';
import { getAdTag } from '#/utils/ads';
import { createObservableRecord } from '#/utils/observableRecord';
import type { PlayerControlStore } from '../controlStore';
import type { PlayerContent } from '../types';

/** Returns the address from which the video view fetches advertisements. */
export function generateVastTag(
  { title, contentId, contentType, about, startPosition }: PlayerContent,
  language?: string,
) {
  const state = store.getState();
  const settings = selectConfig(state)?.csaiInfo;
  if (!settings?.enableAds || !settings.vastTag) return undefined;
  return getAdTag(settings.vastTag, selectSession(state) ?? undefined, {
    title,
    contentId,
    contentType,
    partnerId: about?.partnerId,
    currentAudioTrack: { language },
    secondsOfContentWatched: startPosition,
  });
}

/** The controls stay hidden for this long after an advertisement, because another one may follow. */
const BREAK_END_MILLISECONDS = 500;

const STARTS = ['STARTED', 'UNKNOWN'];
const ENDS = ['COMPLETED', 'ALL_ADS_COMPLETED'];
const INTERRUPTIONS = ['SKIPPED', 'CONTENT_RESUME_REQUESTED', 'ERROR'];
const ERROR_KINDS = ['adLoadError', 'adPlayError'];

type AdEvent = Parameters<VideoEvents['onReceiveAdEvent']>[0];

/** Some failed advertisements aren't reported as an "ERROR" event, but in the `data` of another event. */
function tellsOfError({ data }: AdEvent) {
  const { type, logData } = (data ?? {}) as { type?: string; logData?: { type?: string } };
  return ERROR_KINDS.includes(type ?? logData?.type ?? '');
}

/**
 * During an advertisement that isn't part of the stream, panels and skip buttons are hidden, and the picture isn't
 * cropped.
 */
export function createClientAds(control$: PlayerControlStore) {
  const showing = createObservableRecord({ isAdPlaying: false });
  let resizeMode = control$.get('resizeMode');
  let timer: ReturnType<typeof setTimeout> | undefined;

  function begin() {
    if (!showing.get('isAdPlaying')) resizeMode = control$.get('resizeMode');
    control$.assign({
      resizeMode: 'contain',
      selectedModal: 'NONE',
      skipInfoMode: 'NONE',
      isPaused: false,
    });
    showing.set('isAdPlaying', true);
  }

  function end() {
    clearTimeout(timer);
    if (!showing.get('isAdPlaying')) return;
    control$.assign({ resizeMode, isPaused: false });
    showing.set('isAdPlaying', false);
  }

  return {
    showing,
    onReceiveAdEvent(adEvent: AdEvent) {
      const { event } = adEvent;
      if (!event) return;
      if (event === 'LOADED') clearTimeout(timer);
      if (event === 'RESUMED') control$.set('isPaused', false);
      if (STARTS.includes(event)) begin();
      if (INTERRUPTIONS.includes(event) || tellsOfError(adEvent)) end();
      if (ENDS.includes(event)) {
        clearTimeout(timer);
        timer = setTimeout(end, BREAK_END_MILLISECONDS);
      }
    },
    close: () => clearTimeout(timer),
  };
}
