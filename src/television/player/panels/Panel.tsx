/*
 * Turns the player's `selectedModal` field into the matching panel and draws it again when the
 * field changes. The four failure kinds share one question, which receives the kind. Kinds without
 * a case of their own reach `OptionPanel`, so a new kind that isn't a list of options needs its
 * own case.
 */
import { usePlayer } from '#/player/PlayerContext';
import { useField } from '#/utils/observableRecord';
import { FailureQuestion } from './FailureQuestion';
import { GuidePanel } from './GuidePanel';
import { IssueReport } from './IssueReport';
import { OptionPanel } from './OptionPanel';
import { StillWatching } from './StillWatching';
import { Suggestions } from './Suggestions';

/** Shows the question or list that `selectedModal` names, over the picture. */
export function Panel() {
  const panel = useField(usePlayer().control$, 'selectedModal');
  switch (panel) {
    case 'NONE':
      return null;
    case 'GUIDE':
      return <GuidePanel />;
    case 'TROUBLESHOOT':
      return <IssueReport />;
    case 'SUGGESTIONS':
      return <Suggestions />;
    case 'ERROR':
    case 'CONCURRENCY':
    case 'PLAYBACK_ERROR':
    case 'NETWORK_ERROR':
      return <FailureQuestion kind={panel} />;
    case 'INACTIVE_PLAYBACK':
      return <StillWatching />;
    default:
      return <OptionPanel panel={panel} />;
  }
}
