import { useEffect, useState } from 'react';
import { usePlayerEvent } from '#/player/events';
import { usePlayer } from '#/player/PlayerContext';
import { useField } from '#/utils/observableRecord';

/** The largest number of seconds that playback can be behind the live broadcast. */
export const TIME_SHIFT_WINDOW = 180;

/**
 * Counts how many seconds playback is behind the live broadcast. If that reaches `TIME_SHIFT_WINDOW` during a pause,
 * playback returns to live when the pause ends. Otherwise it continues where it was paused.
 */
export function useTimeShift() {
  const { control$, playerEvents, seekToLiveEdge } = usePlayer();
  const isPaused = useField(control$, 'isPaused');
  const [secondsBehind, setSecondsBehind] = useState(0);

  const backToLive = () => {
    setSecondsBehind(0);
    seekToLiveEdge?.();
    control$.set('isPaused', false);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only when a pause begins or ends
  useEffect(() => {
    if (!isPaused) {
      if (secondsBehind >= TIME_SHIFT_WINDOW) backToLive();
      return;
    }
    const liveAt = Date.now() - secondsBehind * 1000;
    const timer = setInterval(() => {
      const seconds = Math.round((Date.now() - liveAt) / 1000);
      setSecondsBehind(Math.min(TIME_SHIFT_WINDOW, seconds));
    }, 1000);
    return () => clearInterval(timer);
  }, [isPaused]);

  // A stream that is loaded again, for instance after a failure, starts at the live broadcast.
  usePlayerEvent(playerEvents, 'onLoad', () => setSecondsBehind(0));

  return { secondsBehind, backToLive };
}
