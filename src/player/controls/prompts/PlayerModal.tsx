/*
 * Shows the panel that `selectedModal` in the player's `control$` names, in a layer that fades in
 * and out. `PlayerModal` handles the keys and the closing, while the `Panel` component decides
 * what to draw for each kind, so another `Panel` can be passed in without touching the key
 * handling.
 */
import type { ComponentType } from 'react';
import { useBack } from '#/platform/focus';
import { useKeys } from '#/platform/keys';
import { useField } from '#/utils/observableRecord';
import type { PlayerModalType } from '../../constants';
import { usePlayer } from '../../PlayerContext';
import { FadingLayer } from '../../shell/FadingLayer';
import { ErrorModal } from './ErrorModal';
import { failureTexts } from './failureTexts';
import { InactivePlaybackPrompt } from './InactivePlaybackPrompt';
import { TrackListModal } from './TrackListModal';
import { TroubleshootModal } from './TroubleshootModal';

export interface PanelProps {
  kind: Exclude<PlayerModalType, 'NONE'>;
  onClose: () => void;
}

/** Phones and tablets use this component, televisions have their own. */
export function PlayerPanel({ kind, onClose }: PanelProps) {
  // The first two kinds draw nothing here, although `PlayerModal` still shows its layer for them.
  switch (kind) {
    case 'SUGGESTIONS':
    case 'GUIDE':
      return null;
    case 'ERROR':
    case 'CONCURRENCY':
    case 'PLAYBACK_ERROR':
    case 'NETWORK_ERROR':
      return <ErrorModal kind={kind} />;
    case 'TROUBLESHOOT':
      return <TroubleshootModal onClose={onClose} />;
    case 'INACTIVE_PLAYBACK':
      return <InactivePlaybackPrompt onContinue={onClose} />;
    // A new modal type without a case of its own lands here, and compiles only if `OptionPanel`
    // includes it.
    default:
      return <TrackListModal kind={kind} onClose={onClose} />;
  }
}

/** Error prompts stay open until something plays, so the back key closes the player instead. */
const canBeClosed = (modal: PlayerModalType) => modal !== 'NONE' && !(modal in failureTexts);

export function PlayerModal({ Panel = PlayerPanel }: { Panel?: ComponentType<PanelProps> }) {
  const { control$, closePanel } = usePlayer();
  const modal = useField(control$, 'selectedModal');

  const closeByKey = () => {
    // False means that the press was not used here, which leaves it to the player.
    if (!canBeClosed(modal)) return false;
    closePanel();
    return true;
  };
  useBack(closeByKey);
  useKeys((key) => key === 'Escape' && closeByKey());

  return (
    <FadingLayer isShown={modal !== 'NONE'} milliseconds={200}>
      {modal !== 'NONE' && <Panel kind={modal} onClose={closePanel} />}
    </FadingLayer>
  );
}
