/*
 * Picks the panel to show from the single field `selectedModal`, so that no two are open at once.
 * Kinds without a case of their own count as lists of options.
 */
import { usePlayer } from '#/player/PlayerContext';
import { useField } from '#/utils/observableRecord';
import { FailureQuestion } from './FailureQuestion';
import { OptionPanel } from './OptionPanel';
import { StillWatching } from './StillWatching';

/** Shows the question or list that `selectedModal` names, over the picture. */
export function Panel() {
  const panel = useField(usePlayer().control$, 'selectedModal');
  switch (panel) {
    case 'NONE':
    case 'TROUBLESHOOT':
      return null;
    case 'ERROR':
    case 'CONCURRENCY':
    case 'PLAYBACK_ERROR':
    case 'NETWORK_ERROR':
      return <FailureQuestion kind={panel} />;
    case 'INACTIVE_PLAYBACK':
      return <StillWatching />;
    // A new kind that isn't a list needs its own case above.
    default:
      return <OptionPanel panel={panel} />;
  }
}
