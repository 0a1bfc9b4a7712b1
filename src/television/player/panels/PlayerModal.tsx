/*
 * Chooses what to draw over the player from `selectedModal` in the shared control state, and draws
 * nothing for `NONE`. The failure kinds share `ErrorModal`, which is told the kind. The default
 * branch treats the remaining kinds as option lists, so a kind with other content must be handled
 * before it.
 */
import { usePlayer } from '#/player/PlayerContext';
import { useField } from '#/utils/observableRecord';
import { ErrorModal } from './ErrorModal';
import { GuidePanel } from './GuidePanel';
import { InactivePlaybackPrompt } from './InactivePlaybackPrompt';
import { IssueReport } from './IssueReport';
import { OptionPanel } from './OptionPanel';
import { Suggestions } from './Suggestions';

export function PlayerModal() {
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
      return <ErrorModal kind={panel} />;
    case 'INACTIVE_PLAYBACK':
      return <InactivePlaybackPrompt />;
    default:
      return <OptionPanel panel={panel} />;
  }
}
