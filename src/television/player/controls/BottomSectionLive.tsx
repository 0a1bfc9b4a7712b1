import { useText } from '#/localisation';
import { focus } from '#/platform/focus/remote';
import { PLAY } from '../focusIds';
import { ControlButton } from './ControlButton';
import { ControlRow } from './ControlRow';
import { LiveBar } from './LiveBar';
import { useTimeShift } from './useTimeShift';

export function BottomSectionLive() {
  const text = useText();
  const { secondsBehind, backToLive } = useTimeShift();
  return (
    <>
      <LiveBar secondsBehind={secondsBehind} />
      <ControlRow>
        <ControlButton
          label={text('back_to_live')}
          icon="Live"
          disabled={secondsBehind === 0}
          onPress={() => {
            // This button is disabled as soon as playback is live again, so the focus moves to Play first.
            focus(PLAY);
            backToLive();
          }}
        />
      </ControlRow>
    </>
  );
}
