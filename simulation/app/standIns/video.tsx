/*
 * Plays a stream as a chain of timers: `load` leads to `begin`, and `move` then advances the
 * position by one second at a time. The stream reports to the app through `tell` and to the
 * simulation through `hardware`. `VideoPlayer` passes its props on to one stream, which it keeps
 * for as long as it is mounted.
 */
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { VideoEvents, VideoPlayerProps, VideoSource } from '#/platform/video/types';

/* Stands in for the video view: a stream that needs no picture, only time. */

const LOAD_MILLISECONDS = 500;
/** Real views report progress twice as often. Nothing depends on it, and evenings take half the time. */
const PROGRESS_SECONDS = 1;
/** Seconds that play on without a connection. */
const BUFFER_SECONDS = 30;

type Tell = <Name extends keyof VideoEvents>(
  name: Name,
  ...details: Parameters<VideoEvents[Name]>
) => void;

function createStream(tell: Tell) {
  let title = '';
  let position = 0;
  let duration = 0;
  let buffered = BUFFER_SECONDS;
  let isLoaded = false;
  let isPaused = true;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function play() {
    // Drops a pending step before setting the next one, so calls from `pause` and `seek` can't
    // make time run twice as fast.
    clearTimeout(timer);
    if (isLoaded && !isPaused && position < duration) {
      timer = setTimeout(move, PROGRESS_SECONDS * 1000);
    }
  }

  function move() {
    // Without a connection the buffer shrinks from 30 by one at each step: the 29th leaves 1 and
    // still moves the picture, the 30th leaves 0 and stalls.
    buffered = hardware.isOnline() ? BUFFER_SECONDS : buffered - PROGRESS_SECONDS;
    if (buffered <= 0) {
      tell('onBuffer', { isBuffering: true });
      // Keeps the timer going during a stall, so that a later step notices the connection and
      // fills the buffer again.
      return play();
    }
    if (buffered < BUFFER_SECONDS) tell('onBuffer', { isBuffering: false });
    position = Math.min(duration, position + PROGRESS_SECONDS);
    hardware.shows(title, position);
    tell('onProgress', { currentTime: position });
    if (position >= duration) tell('onEnd');
    else play();
  }

  function begin(source: VideoSource) {
    if (!hardware.isOnline()) {
      // Leaves the stream unloaded and sets no timer, so only another `load` tries again.
      return tell('onError', { errorCode: '', errorString: '', trouble: 'connection' });
    }
    isLoaded = true;
    duration = hardware.lengthOf(title);
    position = source.startPosition ?? 0;
    tell('onLoad', { duration });
    hardware.begins(title, position);
    play();
  }

  return {
    load(source: VideoSource, shownTitle: string) {
      // The trailer has the title of its film.
      title = source.uri.includes('short') ? 'Trailer' : shownTitle;
      tell('onLoadStart');
      timer = setTimeout(() => begin(source), LOAD_MILLISECONDS);
    },
    unload() {
      clearTimeout(timer);
      isLoaded = false;
    },
    seek(target: number) {
      if (!isLoaded) return;
      position = Math.min(target, duration);
      // The buffer doesn't help after a jump, so the next step stalls at once.
      if (!hardware.isOnline()) buffered = 0;
      // This timer isn't kept in `timer`, so `play` doesn't cancel it. It reports the position of
      // that later moment.
      setTimeout(() => tell('onSeek', { currentTime: position }), 100);
      play();
    },
    pause(hasPaused: boolean) {
      isPaused = hasPaused;
      play();
    },
  };
}

export function VideoPlayer({ ref, source, title = '', isPaused, ...events }: VideoPlayerProps) {
  const latest = useRef<Partial<VideoEvents>>(events);
  // The stream outlives many renders, so it finds the callbacks through this ref and calls the
  // newest ones.
  latest.current = events;
  const [stream] = useState(() =>
    createStream((name, ...details) =>
      (latest.current[name] as ((...all: unknown[]) => void) | undefined)?.(...details),
    ),
  );
  useImperativeHandle(
    ref,
    () => ({ seek: stream.seek, seekToLiveEdge() {}, exitPictureInPicture() {} }),
    [stream],
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another source loads a stream
  useEffect(() => {
    if (source) stream.load(source, title);
    return stream.unload;
  }, [stream, source]);
  useEffect(() => stream.pause(isPaused), [stream, isPaused]);
  // Only tells the app. The stream itself stops or goes on when the app changes `isPaused`.
  useBackground(isPaused, (isPlaying) => events.onPlaybackStateChanged?.({ isPlaying }));
  return null;
}

/** Phones and televisions pause in the background. Only phones go on when the viewer comes back. */
function useBackground(isPaused: boolean, tell: (isPlaying: boolean) => void) {
  const latest = useRef({ isPaused, tell, wasPlaying: false });
  // Leaves out `wasPlaying`, which has to survive the renders between going to the background and
  // coming back.
  Object.assign(latest.current, { isPaused, tell });
  useEffect(() => {
    if (hardware.kind === 'laptop') return;
    const follow = (state: string) => {
      const now = latest.current;
      if (state === 'background') {
        // Noted before the app is told, because its answer may change `isPaused`. A film that the
        // viewer had paused therefore stays paused on return.
        now.wasPlaying = !now.isPaused;
        now.tell(false);
      } else if (now.wasPlaying && hardware.kind === 'phone') now.tell(true);
    };
    hardware.appStateListeners.add(follow);
    return () => void hardware.appStateListeners.delete(follow);
  }, []);
}
