import { CONTENT_TYPES_V3, V3_CONTENT_TYPE } from '#/constants/content';
import { deviceInfo } from '#/platform/deviceInfo';
import platformFlags from '#/platform/flags';
import {
  tellHistoryIsUpToDate,
  type UpdateOptions,
  updateContinueWatchingData,
} from '#/services/watching';
import { store } from '#/store';
import { selectCwConfigData, selectIsSignedIn, selectSubscriber } from '#/store/selectors';
import type { PlayerControlStore } from '../controlStore';
import { currentTracks } from '../tracks/offerTracks';
import type { PlayerContent } from '../types';
import { isPlaceUnknown, type Title } from './title';

const { MOVIE, TRAILER } = V3_CONTENT_TYPE;
const contentType = CONTENT_TYPES_V3.VOD;

/** So that the next episode is the one to go on with. */
const BEGUN_SECONDS = 5;

const begunAt = (position = 0) => Math.max(position, BEGUN_SECONDS);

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
  /** What the platform has of the title that plays, as far as this player knows. */
  let known = { contentId: '', former: 0, isUnsure: false };
  /** The last report. Whoever only stands there has nothing to add: the viewer may have gone on elsewhere. */
  let told = '';

  function knownOf({ contentId = '', startPosition = 0, isPlaceUnknown = false }: PlayerContent) {
    if (known.contentId !== contentId) {
      known = { contentId, former: startPosition, isUnsure: isPlaceUnknown };
    }
    return known;
  }

  async function keep(contentId = '', watchDuration = 0, options: UpdateOptions = {}) {
    const { audioLanguage, subtitleLanguage, videoHeight } = currentTracks(control$);
    const record = {
      deviceId: await deviceInfo.getDeviceId(),
      contentType,
      contentId,
      watchDuration,
      subscriberId: selectSubscriber(store.getState())?.customerId,
      savedVideoQuality: videoHeight ?? 'auto',
      savedSubtitleLanguage: subtitleLanguage,
      savedAudioLanguage: audioLanguage,
    };
    return updateContinueWatchingData(record, options);
  }

  /** Of what plays. */
  async function keepCurrent(content: PlayerContent, seconds: number, isLeaving = false) {
    const place = knownOf(content);
    const { contentId, former, isUnsure } = place;
    const hasArrived = await keep(contentId, seconds, { former, isUnsure, isLeaving });
    if (hasArrived) Object.assign(place, { former: seconds, isUnsure: false });
  }

  function forget(content: PlayerContent, isLeaving: boolean) {
    const { contentId, former } = knownOf(content);
    const record = { deviceId: 0, contentType, contentId, secondsOfContentWatched: 0 };
    return updateContinueWatchingData(record, { former, isLeaving });
  }

  return {
    /** `isLeaving` lets the pages below the player know that there is something new to show. */
    report({ content, position, duration, next }: Place, isLeaving = false) {
      const { contentId, isLastEpisode, isContinuation, startPosition } = content;
      const isKept = selectIsSignedIn(store.getState()) && content.contentType !== TRAILER;
      const { finished, interval } = thresholdsOf(content);
      const isFinished = duration > 0 && position / duration >= finished;
      const isBegun = isFinished || position * 1000 >= interval;
      if (!isKept || !contentId || !(isBegun || isContinuation)) return;

      const isOver = isFinished && isLastEpisode;
      const follower = isFinished ? next : undefined;
      const seconds = isBegun ? Math.floor(position) : begunAt(startPosition);
      const details = [seconds, follower?.meta.contentId, currentTracks(control$)];
      const news = JSON.stringify([contentId, isOver ? 'over' : details]);
      if (news === told) {
        if (isLeaving) tellHistoryIsUpToDate();
        return;
      }
      told = news;

      if (isOver) {
        forget(content, isLeaving);
        return;
      }
      const arrival = keepCurrent(content, seconds, isLeaving && !follower);
      if (!follower) return;
      const former = follower.resume?.position;
      keep(follower.meta.contentId, begunAt(former), {
        former,
        isUnsure: isPlaceUnknown(follower),
        isLeaving,
        after: arrival,
      });
    },
    /** The viewer wants to see it from the beginning. */
    restart(content: PlayerContent) {
      told = '';
      if (selectIsSignedIn(store.getState())) keepCurrent(content, 0);
    },
    /** Playback goes on after a while in which the viewer may have watched elsewhere. */
    wasAway() {
      known.isUnsure = true;
    },
  };
}
