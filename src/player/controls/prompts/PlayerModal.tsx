import { useBack } from '#/platform/focus';
import { useKeys } from '#/platform/keys';
import { useField, useFieldChange } from '#/utils/observableRecord';
import type { PlayerModalType } from '../../constants';
import { usePlayer } from '../../PlayerContext';
import { FadingLayer } from '../../shell/FadingLayer';
import { ErrorModal } from './ErrorModal';
import { InactivePlaybackPrompt } from './InactivePlaybackPrompt';
import { TrackListModal } from './TrackListModal';
import { TroubleshootModal } from './TroubleshootModal';

function contentOf(modal: PlayerModalType, close: () => void) {
  switch (modal) {
    case 'NONE':
      return null;
    case 'ERROR':
    case 'CONCURRENCY':
    case 'PLAYBACK_ERROR':
    case 'NETWORK_ERROR':
      return <ErrorModal kind={modal} onClose={close} />;
    case 'TROUBLESHOOT':
      return <TroubleshootModal onClose={close} />;
    case 'INACTIVE_PLAYBACK':
      return <InactivePlaybackPrompt onContinue={close} />;
    default:
      return <TrackListModal kind={modal} onClose={close} />;
  }
}

/** Shows the prompt or list that `selectedModal` names, over the picture and its controls. */
export function PlayerModal() {
  const { control$, videoType, onBackPress, setOverlayTimeoutShow } = usePlayer();
  const modal = useField(control$, 'selectedModal');
  useFieldChange(control$, 'pipMode', (isActive) => {
    if (isActive) control$.set('selectedModal', 'NONE');
  });

  function close() {
    const endsTitle = modal === 'ERROR' || modal === 'PLAYBACK_ERROR';
    if (modal === 'CONCURRENCY' || (endsTitle && videoType === 'vod')) {
      // The prompt stays until the player is gone.
      onBackPress();
      return;
    }
    control$.assign({ error: false, selectedModal: 'NONE', isPaused: false });
    setOverlayTimeoutShow();
  }

  const closeByKey = () => {
    if (modal === 'NONE') return false;
    close();
    return true;
  };
  // The way back out of a lost connection is out of the player.
  useBack(() => modal !== 'NETWORK_ERROR' && closeByKey());
  useKeys((key) => key === 'Escape' && closeByKey());

  return (
    <FadingLayer isShown={modal !== 'NONE'} milliseconds={200}>
      {contentOf(modal, close)}
    </FadingLayer>
  );
}
