import { createStream } from '../video/stream.web';
import type { AudioTrack, CreateAudioEngine } from './types';

/**
 * After a laptop has slept, a station continues at its old position. If that is more than this many seconds behind the
 * live edge, playback jumps ahead.
 */
const LONGEST_DELAY = 60;
/** Playback jumps to at most this many seconds behind the live edge. */
const USUAL_DELAY = 5;

type Actions = { play: () => void; pause: () => void };

/** Shows the track in the browser's media controls, and makes the media keys of keyboards and headphones work. */
function showControls(track?: AudioTrack, actions?: Actions) {
  const { mediaSession } = navigator;
  if (!mediaSession) return;
  const { title, picture } = track ?? {};
  const artwork = picture ? [{ src: picture }] : [];
  mediaSession.metadata = track ? new MediaMetadata({ title, artwork }) : null;
  mediaSession.setActionHandler('play', actions?.play ?? null);
  mediaSession.setActionHandler('pause', actions?.pause ?? null);
}

export const createAudioEngine: CreateAudioEngine = (onEvent) => {
  let element = new Audio();
  let stream: ReturnType<typeof createStream> | undefined;

  const play = () => {
    // If the stream is still loading, `play` fails. `autoplay` then starts the stream as soon as it is loaded.
    element.autoplay = true;
    element.play().catch((failure: Error) => {
      // Browsers refuse to play sound until the user has pressed something. The radio is then reported as paused.
      if (failure.name === 'NotAllowedError') onEvent('paused');
    });
  };
  const pause = () => {
    element.autoplay = false;
    element.pause();
  };

  function catchUp(margin: number) {
    const { currentTime, seekable } = element;
    const end = seekable.length > 0 ? seekable.end(seekable.length - 1) : currentTime;
    if (end - currentTime > margin) element.currentTime = end - Math.min(margin, USUAL_DELAY);
  }

  return {
    load(track) {
      stream?.close();
      stream = undefined;
      pause();
      showControls(track, track && { play, pause });
      if (!track) return;
      // Uses a new element, because shaka-player needs some time to release the previous one.
      const own = new Audio();
      element = own;
      for (const [name, event] of [
        ['playing', 'playing'],
        ['waiting', 'buffering'],
        ['pause', 'paused'],
      ] as const) {
        own.addEventListener(name, () => element === own && onEvent(event));
      }
      own.addEventListener('timeupdate', () => element === own && catchUp(LONGEST_DELAY));
      stream = createStream(
        { video: own as unknown as HTMLVideoElement },
        {
          onLoadStart() {},
          onLoad() {},
          onBuffer() {},
          onError: () => onEvent('failed'),
        },
      );
      stream.load({ uri: track.url, type: 'm3u8' });
    },
    play,
    pause,
    catchUp,
  };
};
