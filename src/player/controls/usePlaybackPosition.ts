import { useRef } from 'react';
import { usePlayerEvent } from '../events';
import { usePlayer } from '../PlayerContext';

/** Timeout of a seek whose end the video view never reports. */
const LONGEST_SEEK_MILLISECONDS = 5000;

/** Updates `currentTime` of the control store during playback. */
export function usePlaybackPosition() {
  const { control$, playerEvents } = usePlayer();
  /**
   * During a seek the video view still reports the old position. These reports are ignored until this time, because
   * they would make the seek bar jump back.
   */
  const seekingUntil = useRef(0);

  const moveTo = (time: number) => control$.set('currentTime', Number.isFinite(time) ? time : 0);

  usePlayerEvent(playerEvents, 'updateSeekStatus', () => {
    seekingUntil.current = Date.now() + LONGEST_SEEK_MILLISECONDS;
  });
  usePlayerEvent(playerEvents, 'onSeek', ({ currentTime }) => {
    seekingUntil.current = 0;
    moveTo(currentTime);
  });
  usePlayerEvent(playerEvents, 'onProgress', ({ currentTime }) => {
    if (Date.now() >= seekingUntil.current) moveTo(currentTime);
  });
  usePlayerEvent(playerEvents, 'onContentChange', () =>
    control$.assign({ currentTime: 0, duration: 0, audioTracks: [], textTracks: [] }),
  );
}
