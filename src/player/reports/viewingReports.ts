/*
 * Turns what happens in the player into analytics events for one film, episode or channel. A watch
 * counter supplies the seconds played and buffered, while `getPlaying` supplies the title at the
 * moment of each event, so a channel reports the programme then on air. The player calls `loaded`
 * when a stream is ready, and `closed` on unmount. In between, three flags keep the start and the
 * final events from being sent twice.
 */
import {
  beginVideoAnalytics,
  cleverTapEvents,
  gaEvents,
  logGAEvent,
  recordEvent,
  releaseVideoAnalytics,
} from '#/analytics';
import { CONVIVA_CONTENT_TYPE } from '#/constants/playback';
import { deviceInfo } from '#/platform/deviceInfo';
import type { PlaybackError } from '#/platform/video/types';
import type { EpgChannel } from '#/services/readers/channel';
import { store } from '#/store';
import { selectSubscriber } from '#/store/selectors';
import { PLAYER_NAME } from '../constants';
import type { PlayerControlStore } from '../controlStore';
import type { PlayerContent } from '../types';
import { birthDate, genreText, viewingProperties } from './properties';
import { createWatchCounter } from './watchCounter';

export interface Playing {
  /** For a live channel, the programme on air. */
  content: PlayerContent;
  /**
   * Its presence decides whether playback is reported as live or on demand.
   */
  channel?: EpgChannel;
  /** Seconds. Missing for live channels. */
  position?: number;
  /**
   * Seconds. A film without it is reported with a total duration of '0'.
   */
  duration?: number;
}

/**
 * Rounds down, so 59.9 gives '59'. A missing value gives '0'.
 */
const wholeSeconds = (seconds = 0) => String(Math.floor(seconds));

export function createViewingReports(control$: PlayerControlStore, getPlaying: () => Playing) {
  const counter = createWatchCounter();
  // Read once: the channel stays the same for the life of these reports, while its programme is
  // read again for each event.
  const { channel } = getPlaying();
  const kind = channel ? CONVIVA_CONTENT_TYPE.LIVE : CONVIVA_CONTENT_TYPE.VOD;
  // Stays true after the first load, so a reload doesn't record the status again.
  let hasLoaded = false;
  // Whether the start has been reported since the last `loaded`.
  let hasToldStart = false;
  /** The final events for this film, episode or channel have been sent. */
  let isFinished = false;

  const logForTitle = (name: string, parameters: object = {}) => {
    const { title, contentId } = getPlaying().content;
    logGAEvent(name, {
      title_name: title,
      title_id: contentId,
      content_type: kind,
      ...parameters,
    });
  };

  const ofChannel = () => ({
    channel_name: channel?.title ?? '',
    epg_name: channel ? getPlaying().content.title : '',
  });

  const logWatchDuration = () =>
    logForTitle(gaEvents.WATCH_DURATION, {
      ...ofChannel(),
      time_watched: String(counter.played()),
    });

  /** Live channels have no position, so the time watched is reported instead. */
  const playedUntil = () => String(getPlaying().position ?? counter.played());

  // `finished` tells whether the content counts as watched to its end, `ended` whether the viewing
  // stops here. Only with `ended` is `PlayEndAt` filled: a film left at second 754 sends 'No' and
  // '754', while a report during playback sends 'No' and an empty text.
  function recordPlayback({ finished = false, ended = false } = {}) {
    const { content, duration } = getPlaying();
    recordEvent(channel ? cleverTapEvents.LIVE_CONTENT_PLAYBACK : cleverTapEvents.VIDEO_WATCHED, {
      ...viewingProperties(control$),
      ContentID: content.contentId || channel?.contentId,
      ContentTitle: content.title,
      ContentGenre: genreText(content) || channel?.title,
      ContentCategory: content.contentType,
      'Buffer time': String(counter.waited()),
      'Finished Watching': finished ? 'Yes' : 'No',
      PlayEndAt: ended ? playedUntil() : '',
      'Playback Type': kind,
      ...(channel
        ? {
            ChannelName: channel.title,
            'Time Watched': String(counter.played()),
            PlayAt: '0',
            'Device ID': deviceInfo.model,
          }
        : {
            ContentDurationTotal: wholeSeconds(duration),
            TimeWatched: wholeSeconds(counter.played()),
            PlayAt: content.startPosition || '',
          }),
    });
  }

  function recordWatchDuration() {
    const { content } = getPlaying();
    recordEvent(cleverTapEvents.WATCH_DURATION, {
      SubscriberName: selectSubscriber(store.getState())?.name,
      ContentID: channel ? channel.contentId : content.contentId,
      ContentType: kind,
      ContentTitle: content.title,
      ChannelName: channel?.title,
      TimeWatched: wholeSeconds(counter.played()),
      DateofBirth: birthDate(),
      PlayEndAt: playedUntil(),
      'Device ID': deviceInfo.model,
    });
  }

  function recordStatus() {
    const { content } = getPlaying();
    recordEvent(cleverTapEvents.VIDEO_STATUS, {
      DateofBirth: birthDate(),
      PlayerStatus: control$.get('isPaused') ? 'Pause' : 'Play',
      ContentID: content.contentId,
      ContentTitle: channel ? channel.title : content.title,
      ContentGenre: genreText(content),
    });
  }

  // The flag keeps a later `closed` from sending the final events again. The counter stops before
  // the reports are built, so that all of them state the same time watched.
  function finish({ finished }: { finished: boolean }) {
    isFinished = true;
    counter.stop();
    recordPlayback({ finished, ended: true });
    recordWatchDuration();
    logWatchDuration();
  }

  return {
    bufferChanged: counter.bufferChanged,
    // Resets the flags, so that the start and the end are reported again for the new stream. The
    // counter isn't reset: its totals run on across reloads.
    loaded(address?: string) {
      hasToldStart = false;
      isFinished = false;
      if (!hasLoaded) recordStatus();
      hasLoaded = true;
      beginVideoAnalytics({
        isLive: !!channel,
        contentType: kind,
        contentTitle: getPlaying().content.title || channel?.title || '',
        contentPlayUri: address,
        viewerId: selectSubscriber(store.getState())?.customerId,
        playerName: PLAYER_NAME,
      });
      // Must be read while the wait is still running, because `bufferChanged(false)` ends it and
      // `waiting` then returns 0. A wait of 3.4 seconds is sent as '3' for a channel and as '3.4'
      // for a film.
      const seconds = counter.waiting();
      logForTitle(gaEvents.PLAYBACK_START_TIME, {
        time_taken: String(channel ? Math.round(seconds) : seconds),
      });
    },
    programmeBegan: () => logForTitle(gaEvents.TITLE_PLAY, ofChannel()),
    rateChanged(rate: number) {
      counter.rateChanged(rate);
      // The counter needs every rate, but only the first change to normal speed after a load is a
      // start. Resuming after a pause is not.
      if (rate !== 1 || hasToldStart) return;
      hasToldStart = true;
      recordPlayback();
    },
    pauseChanged() {
      if (hasLoaded) recordStatus();
    },
    sought: (from: number, to: number) =>
      recordEvent(cleverTapEvents.VIDEO_SEEK, {
        'User forward or rewind': to > from ? 'Forward' : 'Rewind',
      }),
    /** Called at regular intervals during playback, for channels only while they have a playback session. */
    stillWatching() {
      recordPlayback();
      logWatchDuration();
    },
    failed: ({ errorString, errorCode }: PlaybackError) =>
      logForTitle(gaEvents.PLAYBACK_ERROR, {
        error_message: errorString,
        error_code: errorCode,
      }),
    wentToBackground() {
      // Comes before the reports, so that the time in the background isn't counted. `cameBack`
      // continues the count only if the last rate was 1.
      counter.stop();
      // For a film `PlayEndAt` stays empty here, because its viewing isn't over until `finish`.
      recordPlayback({ ended: !!channel });
      logWatchDuration();
      // Less than a second would be reported as '0'.
      if (counter.played() >= 1) recordWatchDuration();
    },
    cameBack: counter.goOn,
    ended: () => finish({ finished: true }),
    /** Called when the player of a film or episode closes through `onBackPress`. Channels only call `closed`. */
    left() {
      finish({ finished: false });
      logForTitle(gaEvents.BACK_BUTTON_CLICK);
    },
    /** Called on unmount, whichever way the player was closed. */
    closed() {
      // A channel has no end, so leaving it always counts as having finished it.
      if (!isFinished) finish({ finished: !!channel });
      // Needed even if the final events were sent earlier, because `finish` doesn't release what
      // `loaded` began.
      releaseVideoAnalytics();
    },
  };
}
