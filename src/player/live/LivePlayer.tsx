import { useEffect, useState } from 'react';
import { useBack } from '#/platform/focus';
import { useKeys } from '#/platform/keys';
import { useWholeScreen } from '#/platform/wholeScreen';
import type { EpgChannel, EpgEvent } from '#/services/readers/channel';
import { useField } from '#/utils/observableRecord';
import { type LooksProps, PlayerView } from '../PlayerView';
import { createLivePlayer } from './createLivePlayer';

interface LivePlayerProps extends LooksProps {
  channel: EpgChannel;
  /** The programme on air. A new programme doesn't reload the stream. */
  programme?: EpgEvent;
  onLeave: () => void;
  /** The player fills its parent view, so the page has to enlarge that view for full screen. */
  onFullScreenChange?: (isFullScreen: boolean) => void;
}

export function LivePlayer({
  Shell,
  channel,
  programme,
  onLeave,
  onFullScreenChange,
}: LivePlayerProps) {
  const [engine] = useState(() => createLivePlayer(channel, onLeave));
  const { control$ } = engine.operations;

  // biome-ignore lint/correctness/useExhaustiveDependencies: the guide renews the record of the same programme
  useEffect(() => engine.showProgramme(programme), [engine, programme?.eventId]);

  const isFullScreen = useField(control$, 'fullScreen');
  useEffect(() => {
    onFullScreenChange?.(isFullScreen);
    return () => onFullScreenChange?.(false);
  }, [isFullScreen, onFullScreenChange]);

  // Viewers can also leave the browser's full screen with the Escape key. The effect below then updates `fullScreen`.
  const hasWholeScreen = useWholeScreen();
  useEffect(() => {
    if (hasWholeScreen === false) control$.set('fullScreen', false);
  }, [control$, hasWholeScreen]);

  const leaveFullScreen = () => {
    const isPanelOpen = !['NONE', control$.get('failure')].includes(control$.get('selectedModal'));
    if (!isFullScreen || isPanelOpen) return false;
    control$.set('fullScreen', false);
    return true;
  };
  useBack(leaveFullScreen);
  useKeys((key) => key === 'Escape' && leaveFullScreen());

  return (
    <PlayerView
      Shell={Shell}
      engine={engine}
      metaData={useField(engine.playing, 'metaData')}
      source={useField(engine.playing, 'source')}
      currentPlayingEPGData={programme}
    />
  );
}
