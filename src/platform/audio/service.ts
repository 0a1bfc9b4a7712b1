import { AppState } from 'react-native';
import { createObservableRecord } from '#/utils/observableRecord';
import { onConnectionBack } from '../network';
import { takeSound } from '../sound';
import type { AudioEvent, AudioTrack, CreateAudioEngine } from './types';

/** Milliseconds until a stream that fails, or buffers, is loaded anew. */
const RETRY_AFTER = { failed: 3000, buffering: 10_000 };

/** How far behind what is on air the sound may stay after a pause. In seconds. */
const LIVE_MARGIN = 5;

/**
 * The one stream of sound that plays without a page, also in the background. A stream that breaks off is tried again
 * until it is back or the listener pauses.
 */
export function createAudioPlaybackService(createEngine: CreateAudioEngine) {
  const playback = createObservableRecord({
    state: 'none' as 'none' | 'paused' | 'buffering' | 'playing',
    track: undefined as AudioTrack | undefined,
  });
  let isWanted = false;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let retriedAt = 0;

  function startAnew() {
    clearTimeout(retry);
    if (!isWanted) return;
    retriedAt = Date.now();
    retry = setTimeout(startAnew, RETRY_AFTER.buffering);
    engine.load(playback.get('track'));
    engine.play();
  }

  function follow(event: AudioEvent) {
    if (!playback.get('track')) return;
    // What fails or is loaded anew pauses on the way.
    if (event === 'paused' && retry !== undefined) return;
    clearTimeout(retry);
    retry = undefined;
    if (event === 'playing') {
      isWanted = true;
      takeSound(pauseTrack);
    }
    if (event === 'paused') isWanted = false;
    if (isWanted && (event === 'failed' || event === 'buffering')) {
      // Android runs no timers in the background. Its player has tried for some seconds before it gives up.
      const isDue = event === 'failed' && Date.now() - retriedAt >= RETRY_AFTER.failed;
      if (isDue && AppState.currentState === 'background') startAnew();
      else retry = setTimeout(startAnew, RETRY_AFTER[event]);
    }
    playback.set('state', event === 'playing' ? event : isWanted ? 'buffering' : 'paused');
  }

  const engine = createEngine(follow);
  onConnectionBack(() => {
    const state = playback.get('state');
    if (state === 'buffering') startAnew();
    // A paused stream still takes for its end what was on air before the connection was lost.
    if (state === 'paused') engine.load(playback.get('track'));
  });

  function pauseTrack() {
    isWanted = false;
    clearTimeout(retry);
    retry = undefined;
    engine.pause();
    if (playback.get('track')) playback.set('state', 'paused');
  }

  return {
    playback,
    /** In place of the one before. It is not played yet. */
    addAudioTrack(track: AudioTrack) {
      pauseTrack();
      engine.load(track);
      playback.assign({ track, state: 'paused' });
    },
    /** Plays what is on air; after a short pause it goes on where it was. */
    seekToLiveEdge() {
      if (!playback.get('track')) return;
      isWanted = true;
      playback.set('state', 'buffering');
      takeSound(pauseTrack);
      engine.catchUp(LIVE_MARGIN);
      engine.play();
    },
    pauseTrack,
    resetTrack() {
      pauseTrack();
      playback.assign({ track: undefined, state: 'none' });
      engine.load();
    },
  };
}
