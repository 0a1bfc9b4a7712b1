import { useEffect, useState } from 'react';
import { usePlayerEvent } from '#/player/events';
import { usePlayer } from '#/player/PlayerContext';
import { useField } from '#/utils/observableRecord';

/** How far behind what is on air a viewer can be, in seconds. */
export const TIME_SHIFT_WINDOW = 180;

/** A channel goes on where it was paused, until the pauses are longer than the window. */
export function useTimeShift() {
  const { control$, playerEvents, seekToLiveEdge } = usePlayer();
  const isPaused = useField(control$, 'isPaused');
  const [secondsBehind, setSecondsBehind] = useState(0);

  const backToLive = () => {
    setSecondsBehind(0);
    seekToLiveEdge?.();
    control$.set('isPaused', false);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: a pause counts from its own beginning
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

  // After a failure the stream begins with what is on air.
  usePlayerEvent(playerEvents, 'onLoad', () => setSecondsBehind(0));

  return { secondsBehind, backToLive };
}
