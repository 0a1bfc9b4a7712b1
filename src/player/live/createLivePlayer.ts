import platformFlags from '#/platform/flags';
import type { VideoEvents } from '#/platform/video/types';
import type { EpgChannel, EpgEvent } from '#/services/readers/channel';
import { store } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';
import { createLiveControl } from '../controlStore';
import { createPlayerCore } from '../playerCore';
import { offerTracks, wantTracks } from '../tracks/offerTracks';
import { wishesOf } from '../tracks/trackLists';
import { createChannelPlayback } from './channelPlayback';

/** Seconds. Live streams are always a little behind the live edge, so only a longer delay causes a seek. */
const USUAL_DELAY = 30;
/**
 * How long a stream that resumes after an absence is compared with the live edge. The live edge is outdated until the
 * player has fetched the stream's manifest again.
 */
const COMPARED_MILLISECONDS = 15_000;

export function createLivePlayer(channel: EpgChannel, onLeave: () => void) {
  const control$ = createLiveControl();
  wantTracks(control$, wishesOf(selectCurrentProfile(store.getState()) ?? {}));
  const playback = createChannelPlayback({
    channel,
    onFailure: (prompt) => recovery.fail(prompt),
    onKeepAlive: () => reports.stillWatching(),
  });
  const { playing, session } = playback;
  const core = createPlayerCore({
    control$,
    session,
    getPlaying: () => ({ content: playing.get('metaData'), channel }),
    begin: start,
  });
  const { playerEvents, stage, recovery, reports, idleWatch, video } = core;

  /** When the channel last played, in epoch milliseconds. */
  let playedAt: number | undefined;
  /** Until when a stream that resumes after an absence is compared with the live edge, in epoch milliseconds. */
  let comparedUntil = 0;

  function start() {
    stage.cover();
    control$.set('playerState', 'IDLE');
    playback.start();
  }

  const videoEvents = {
    ...core.videoEvents,
    onLoad(event) {
      recovery.loaded();
      const address = playing.get('source')?.uri;
      reports.loaded(address);
      offerTracks(control$, event, address);
      control$.assign({ isBuffering: false, playerState: 'READY' });
      playerEvents.emit('onLoad', event);
      stage.uncover();
    },
    onProgress(event) {
      if (control$.get('isBuffering')) control$.set('isBuffering', false);
      const { currentTime, liveEdge = currentTime } = event;
      const now = Date.now();
      const wasAway = !!playedAt && now - playedAt > USUAL_DELAY * 1000;
      playedAt = now;
      // After a while in the background, or asleep, a stream resumes at its old position. On televisions viewers may
      // want that: they can watch a paused channel with a delay.
      if (wasAway && !platformFlags.isTV) comparedUntil = now + COMPARED_MILLISECONDS;
      if (now < comparedUntil && liveEdge - currentTime > USUAL_DELAY) {
        comparedUntil = 0;
        video.current?.seekToLiveEdge();
      }
      playerEvents.emit('onProgress', event);
      core.moved();
      if (platformFlags.isTV) idleWatch.check();
    },
    onError: (error) =>
      // The server of a channel may answer with any error while it restarts, so a channel that has played before is
      // always retried.
      core.videoEvents.onError(playedAt ? { ...error, trouble: error.trouble ?? 'server' } : error),
    // A channel has no end, so its stream has broken off.
    onEnd() {
      reports.ended();
      recovery.fail('ERROR');
    },
  } satisfies Partial<VideoEvents>;

  return {
    stage,
    playing,
    video,
    videoEvents,
    operations: {
      ...core.operations,
      videoType: 'live' as const,
      channelId: channel.contentId,
      channelName: channel.title,
      seekTo: (position: number) => video.current?.seek(position),
      seekToLiveEdge: () => video.current?.seekToLiveEdge(),
      onBackPress() {
        // The page of the channel would only show the same refusal again.
        const isRefused = control$.get('failure') === 'CONCURRENCY';
        if (control$.get('fullScreen') && !isRefused) control$.set('fullScreen', false);
        else onLeave();
      },
    },
    start,
    showProgramme(programme?: EpgEvent) {
      playback.showProgramme(programme);
      reports.programmeBegan();
    },
    appStateChanged: core.appStateChanged,
    close() {
      reports.closed();
      playback.close();
      core.close();
    },
  };
}
