import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';

/** Where the title is, in seconds. Steps show at once where they lead, also while more of them are added. */
export function useWantedPosition() {
  const { control$ } = usePlayer();
  const duration = useField(control$, 'duration');
  const wanted = useField(control$, 'currentTime') + useField(control$, 'jumpSeconds');
  return { duration, position: Math.min(duration, Math.max(0, wanted)) };
}
