/*
 * Stacks the video and what is shown over it, and decides from the state of playback what may be
 * there. A cover or an advertisement rules out the controls and the skip offer, whatever `overlay`
 * says. `isShown` and `isFree` then steer the remote control, the focus and the layers, so that
 * these agree.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/components';
import { FocusGroup } from '#/platform/focus/remote';
import { outOfReach } from '#/platform/outOfReach';
import { usePlayer } from '#/player/PlayerContext';
import type { ShellProps } from '#/player/types';
import { useField } from '#/utils/observableRecord';
import { AdNotice } from './AdNotice';
import { Cover } from './Cover';
import { PlayerControlView } from './controls/PlayerControlView';
import { JumpReadout } from './JumpReadout';
import { Picture } from './Picture';
import { PlayerModal } from './panels/PlayerModal';
import { SkipOffer } from './SkipOffer';
import { Spinner } from './Spinner';
import { useFocusOrder } from './useFocusOrder';
import { useRemoteControl } from './useRemoteControl';

export function PlayerShell({
  overlay,
  video,
  isCovered,
  coverImage,
  isAdPlaying = false,
  serverAd,
}: ShellProps) {
  const { control$ } = usePlayer();
  const isBuffering = useField(control$, 'isBuffering');
  const isAsking = useField(control$, 'selectedModal') !== 'NONE';
  const isFree = !isCovered && !isAdPlaying;
  // The hook is on the left of `&&`, because React needs it to be called in every render.
  const isShown = useField(overlay.visibility, 'isShown') && isFree;
  const { isAiming, seekBar } = useRemoteControl(overlay, isShown, isFree);
  useFocusOrder(isShown);

  // Later children lie above earlier ones, so the cover comes last. It has a spinner of its own,
  // so the other one is left out. The modal is outside the inner view and stays within reach while
  // a question puts the rest out of reach.
  return (
    <FocusGroup trap style={styles.player}>
      <View {...outOfReach(isAsking)} style={styles.fill}>
        {video}
        <Picture isAlone={!isShown} />
        <PlayerControlView isShown={isShown} seekBar={seekBar} />
        {!isShown && <JumpReadout />}
        {isFree && <SkipOffer areControlsShown={isShown} isAiming={isAiming} />}
        {serverAd && <AdNotice ad={serverAd} />}
        {isBuffering && !isCovered && <Spinner />}
        {isCovered && <Cover picture={coverImage} />}
      </View>
      <PlayerModal />
    </FocusGroup>
  );
}

const styles = StyleSheet.create({
  player: { flex: 1, overflow: 'hidden', backgroundColor: colors.background },
  fill: { flex: 1 },
});
