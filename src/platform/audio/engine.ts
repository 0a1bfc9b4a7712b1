import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { AudioTrack, CreateAudioEngine } from './types';

/** On Apple's systems the app has one session of sound, which videos and dictation set up their own way. */
const setUpSound = () =>
  setAudioModeAsync({
    shouldPlayInBackground: true,
    playsInSilentMode: true,
    interruptionMode: 'doNotMix',
  }).catch(() => {});

/** Sound that goes on in the background, with the system's media controls. */
export const createAudioEngine: CreateAudioEngine = (onEvent) => {
  let player: AudioPlayer | undefined;
  let current: AudioTrack | undefined;
  let lastHeard = 0;

  function createPlayer(url: string) {
    // Closing the session of sound after a pause would also stop the film that the radio makes room for.
    const created = createAudioPlayer(url, { keepAudioSessionActive: true });
    created.addListener('playbackStatusUpdate', ({ error, isBuffering, playing }) => {
      if (created !== player) return;
      // Android calls a stream that has run dry a playing one, too.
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
      // A player can't be emptied. The system's controls go with it.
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
      // How far the stream can be played isn't told, but one that is loaded anew begins with what is on air.
      if (Date.now() - lastHeard > margin * 1000) load(current);
    },
  };
};
