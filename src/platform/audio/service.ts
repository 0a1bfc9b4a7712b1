import { AppState } from 'react-native';
import { createObservableRecord } from '#/utils/observableRecord';
import { onConnectionBack } from '../network';
import { takeSound } from '../sound';
import type { AudioEvent, AudioTrack, CreateAudioEngine } from './types';

/** Milliseconds after which a stream that has failed or is still buffering is loaded again. */
const RETRY_AFTER = { failed: 3000, buffering: 10_000 };

/** The wait doubles after each retry, up to this many milliseconds, because a station may be off the air all night. */
const LONGEST_WAIT = 60_000;

/** After a pause, the radio jumps ahead if it is more than this many seconds behind the live edge. */
const LIVE_MARGIN = 5;

/** Plays the radio, also in the background. A failed stream is loaded again until it plays or the user pauses it. */
export function createAudioPlaybackService(createEngine: CreateAudioEngine) {
  const playback = createObservableRecord({
    state: 'none' as 'none' | 'paused' | 'buffering' | 'playing',
    track: undefined as AudioTrack | undefined,
  });
  let isWanted = false;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let retriedAt = 0;
  /** The number of retries since the stream last played or the user pressed play. */
  let retries = 0;
  const waitAfter = (event: keyof typeof RETRY_AFTER) =>
    Math.min(RETRY_AFTER[event] * 2 ** retries, LONGEST_WAIT);

  function startAnew() {
    clearTimeout(retry);
    if (!isWanted) return;
    retriedAt = Date.now();
    retries += 1;
    retry = setTimeout(startAnew, waitAfter('buffering'));
    engine.load(playback.get('track'));
    engine.play();
  }

  function follow(event: AudioEvent) {
    if (!playback.get('track')) return;
    // A stream that waits for a retry also reports "paused". This report must not cancel the retry.
    if (event === 'paused' && retry !== undefined) return;
    clearTimeout(retry);
    retry = undefined;
    if (event === 'playing') {
      isWanted = true;
      retries = 0;
      takeSound(pauseTrack);
    }
    if (event === 'paused') isWanted = false;
    if (isWanted && (event === 'failed' || event === 'buffering')) {
      // Android runs no timers in the background, so a retry starts at once there. `isDue` prevents an endless loop if
      // each attempt fails immediately.
      const isDue = event === 'failed' && Date.now() - retriedAt >= waitAfter('failed');
      if (isDue && AppState.currentState === 'background') startAnew();
      else retry = setTimeout(startAnew, waitAfter(event));
    }
    playback.set('state', event === 'playing' ? event : isWanted ? 'buffering' : 'paused');
  }

  const engine = createEngine(follow);
  onConnectionBack(() => {
    const state = playback.get('state');
    retries = 0;
    if (state === 'buffering') startAnew();
    // A stream that was paused without a connection no longer knows the live edge, so it is loaded again.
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
    /** Replaces the current track, but doesn't play the new one. */
    addAudioTrack(track: AudioTrack) {
      pauseTrack();
      engine.load(track);
      playback.assign({ track, state: 'paused' });
    },
    /** Plays the track. It jumps ahead if a pause has left it more than `LIVE_MARGIN` seconds behind the live edge. */
    seekToLiveEdge() {
      if (!playback.get('track')) return;
      isWanted = true;
      retries = 0;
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
