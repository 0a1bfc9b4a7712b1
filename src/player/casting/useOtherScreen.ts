/*
 * Names the kind of screen that has taken over playback, or gives undefined while there is none.
 */
import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';

export function useOtherScreen() {
  const { control$ } = usePlayer();
  const isAirPlay = useField(control$, 'airplayConnected');
  const isGoogleCast = useField(control$, 'googleCastConnected');
  if (isAirPlay) return 'AirPlay';
  return isGoogleCast ? 'Google Cast' : undefined;
}
