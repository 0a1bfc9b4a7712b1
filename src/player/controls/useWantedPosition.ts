import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';

/** `position` includes jumps whose seek is still delayed, so that the seek bar moves at once. */
export function useWantedPosition() {
  const { control$ } = usePlayer();
  const duration = useField(control$, 'duration');
  const wanted = useField(control$, 'currentTime') + useField(control$, 'jumpSeconds');
  return { duration, position: Math.min(duration, Math.max(0, wanted)) };
}
