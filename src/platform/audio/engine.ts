import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { AudioTrack, CreateAudioEngine } from './types';

/** Called each time the radio starts, because videos and dictation change these settings of the app on iOS. */
const setUpSound = () =>
  setAudioModeAsync({
    shouldPlayInBackground: true,
    playsInSilentMode: true,
    interruptionMode: 'doNotMix',
  }).catch(() => {});

export const createAudioEngine: CreateAudioEngine = (onEvent) => {
  let player: AudioPlayer | undefined;
  let current: AudioTrack | undefined;
  let lastHeard = 0;

  function createPlayer(url: string) {
    // Otherwise pausing the radio for a film would close the audio session, and stop the film too.
    const created = createAudioPlayer(url, { keepAudioSessionActive: true });
    created.addListener('playbackStatusUpdate', ({ error, isBuffering, playing }) => {
      if (created !== player) return;
      // Android also reports `playing` while it waits for more of the stream, so `isBuffering` is checked first.
      const event = error ? 'failed' : isBuffering ? 'buffering' : playing ? 'playing' : 'paused';
      if (event === 'playing') lastHeard = Date.now();
      onEvent(event);
    });
    return created;
  }

  function load(track?: AudioTrack) {
    current = track;
    lastHeard = Date.now();
    if (!track) {
      // A player can't unload its stream, so the player is removed. The system's media controls disappear with it.
      const former = player;
      player = undefined;
      former?.remove();
      former?.release();
      return;
    }
    const shown = { title: track.title, artworkUrl: track.picture };
    if (player) {
      player.replace(track.url);
      player.updateLockScreenMetadata(shown);
    } else {
      player = createPlayer(track.url);
      player.setActiveForLockScreen(true, shown, { isLiveStream: true });
    }
  }

  return {
    load,
    play() {
      setUpSound();
      player?.play();
    },
    pause: () => player?.pause(),
    catchUp(margin) {
      // `expo-audio` doesn't report the live edge, but a stream that is loaded again starts at the live edge.
      if (Date.now() - lastHeard > margin * 1000) load(current);
    },
  };
};
