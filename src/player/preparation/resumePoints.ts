import { CONTENT_TYPES_V3, V3_CONTENT_TYPE } from '#/constants/content';
import { deviceInfo } from '#/platform/deviceInfo';
import platformFlags from '#/platform/flags';
import { type UpdateOptions, updateContinueWatchingData } from '#/services/watching';
import { store } from '#/store';
import { selectCwConfigData, selectIsSignedIn, selectSubscriber } from '#/store/selectors';
import type { PlayerControlStore } from '../controlStore';
import { currentTracks } from '../tracks/offerTracks';
import type { PlayerContent } from '../types';
import type { Title } from './title';

const { MOVIE, TRAILER } = V3_CONTENT_TYPE;
const contentType = CONTENT_TYPES_V3.VOD;

/** So that the next episode is the one to go on with. */
const BEGUN_SECONDS = 5;

export function thresholdsOf({ contentType: kind }: PlayerContent) {
  const all = selectCwConfigData(store.getState());
  const own = kind === MOVIE ? all?.movie : all?.web_series;
  const interval = own?.polling_time_interval;
  return {
    /** The share of a title after which it counts as watched. */
    finished: own?.exit_threshold ?? 0.95,
    /** Milliseconds between two reports. */
    interval: interval ? interval * (platformFlags.isTV ? 1000 : 1) : 10_000,
  };
}

interface Place {
  content: PlayerContent;
  /** Seconds. */
  position: number;
  duration: number;
  /** The episode that follows. */
  next?: Title;
}

/** Tells the platform where the viewer is, so that they can go on there on any device. */
export function createResumePoints(control$: PlayerControlStore) {
  /** The title that was finished and taken off the viewer's list. */
  let forgottenId: string | undefined;
  /** The title that began without knowing its former place, and has a new one now. */
  let settledId: string | undefined;

  async function keep(contentId = '', seconds = 0, options: UpdateOptions = {}) {
    const { audioLanguage, subtitleLanguage, videoHeight } = currentTracks(control$);
    const record = {
      deviceId: await deviceInfo.getDeviceId(),
      contentType,
      contentId,
      watchDuration: Math.floor(seconds),
      subscriberId: selectSubscriber(store.getState())?.customerId,
      savedVideoQuality: videoHeight ?? 'auto',
      savedSubtitleLanguage: subtitleLanguage,
      savedAudioLanguage: audioLanguage,
    };
    return updateContinueWatchingData(record, options);
  }

  async function forget(contentId: string, isLeaving: boolean) {
    if (forgottenId === contentId && !isLeaving) return;
    forgottenId = contentId;
    const record = { deviceId: 0, contentType, contentId, secondsOfContentWatched: 0 };
    await updateContinueWatchingData(record, { isLeaving });
  }

  return {
    /** `isLeaving` lets the pages below the player know that there is something new to show. */
    async report({ content, position, duration, next }: Place, isLeaving = false) {
      const isKept = selectIsSignedIn(store.getState()) && content.contentType !== TRAILER;
      const { finished, interval } = thresholdsOf(content);
      const isFinished = duration > 0 && position / duration >= finished;
      if (!isKept || !content.contentId || (!isFinished && position * 1000 < interval)) return;

      if (isFinished && content.isLastEpisode) {
        return forget(content.contentId, isLeaving);
      }
      forgottenId = undefined;
      const isUnsure = content.isPlaceUnknown && settledId !== content.contentId;
      const hasArrived = await keep(content.contentId, position, { isLeaving, isUnsure });
      if (isUnsure && hasArrived) settledId = content.contentId;
      if (isFinished && next) {
        const { meta, resume } = next;
        const begun = Math.max(resume?.position ?? 0, BEGUN_SECONDS);
        await keep(meta.contentId, begun, { isLeaving, isUnsure: !resume });
      }
    },
    /** The viewer wants to see it from the beginning. */
    restart({ contentId }: PlayerContent) {
      if (selectIsSignedIn(store.getState())) keep(contentId);
    },
  };
}
