import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';

/**
 * Returns the position to show, in seconds. It includes jumps that are still adding up, so that the viewer sees at once
 * where they lead.
 */
export function useWantedPosition() {
  const { control$ } = usePlayer();
  const duration = useField(control$, 'duration');
  const wanted = useField(control$, 'currentTime') + useField(control$, 'jumpSeconds');
  return { duration, position: Math.min(duration, Math.max(0, wanted)) };
}
