import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';

/** Whether the player offers the next episode. A receiver can't switch to it, so it isn't offered while casting. */
export function useHasNextEpisode() {
  const { control$, metaData } = usePlayer();
  const isCasting = useField(control$, 'googleCastConnected');
  return metaData.isLastEpisode === false && !isCasting;
}
