import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { CreateAudioEngine } from './types';

/** Sound that goes on in the background, with the system's media controls. */
export const createAudioEngine: CreateAudioEngine = (onEvent) => {
  setAudioModeAsync({
    shouldPlayInBackground: true,
    playsInSilentMode: true,
    interruptionMode: 'doNotMix',
  }).catch(() => {});
  const player = createAudioPlayer();
  player.addListener('playbackStatusUpdate', ({ error, isBuffering, playing }) =>
    onEvent(error ? 'failed' : playing ? 'playing' : isBuffering ? 'buffering' : 'paused'),
  );

  return {
    load(track) {
      player.replace(track ? track.url : null);
      if (!track) return player.clearLockScreenControls();
      player.setActiveForLockScreen(true, { title: track.title, artworkUrl: track.picture });
    },
    play: () => player.play(),
    pause: () => player.pause(),
    seek: (position) => void player.seekTo(position).catch(() => {}),
    progress() {
      const { currentTime, currentOffsetFromLive } = player.currentStatus;
      return { position: currentTime, end: currentTime + (currentOffsetFromLive ?? 0) };
    },
  };
};
