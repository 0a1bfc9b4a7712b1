import { createStream } from '../video/stream.web';
import type { AudioTrack, CreateAudioEngine } from './types';

type Actions = { play: () => void; pause: () => void };

/** For media keys and the system's own controls. */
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
    // A stream that is still being loaded begins by itself.
    element.autoplay = true;
    element.play().catch((failure: Error) => {
      // Browsers start no sound for a page that nobody has touched yet.
      if (failure.name === 'NotAllowedError') onEvent('paused');
    });
  };
  const pause = () => {
    element.autoplay = false;
    element.pause();
  };

  return {
    load(track) {
      stream?.close();
      stream = undefined;
      pause();
      showControls(track, track && { play, pause });
      if (!track) return;
      // A new element: the library takes its time to let go of the former one.
      const own = new Audio();
      element = own;
      for (const [name, event] of [
        ['playing', 'playing'],
        ['waiting', 'buffering'],
        ['pause', 'paused'],
      ] as const) {
        own.addEventListener(name, () => element === own && onEvent(event));
      }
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
    catchUp(margin) {
      const { currentTime, seekable } = element;
      const end = seekable.length > 0 ? seekable.end(seekable.length - 1) : currentTime;
      if (end - currentTime > margin) element.currentTime = end - margin;
    },
  };
};
