import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentType, useRef } from 'react';
import { type PointerEvent, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/components';
import { useText } from '#/localisation';
import { outOfReach } from '#/platform/outOfReach';
import { useField } from '#/utils/observableRecord';
import { AdControl, AdExit, BufferingRing, PlayerModal, SkipInfoOverlay } from '../controls';
import type { PanelProps } from '../controls/prompts/PlayerModal';
import { usePlayer } from '../PlayerContext';
import type { ShellProps } from '../types';
import { FadingLayer } from './FadingLayer';
import { InitialLoader, overlayColors } from './InitialLoader';
import { PlayerOverlay } from './PlayerOverlay';
import { PlayerOverlayOnCast } from './PlayerOverlayOnCast';

type PlayerShellProps = ShellProps & {
  /** What comes and goes over the picture. */
  Controls?: ComponentType;
  /** What leads on from a part of the title. It stays when the controls go. */
  Offers?: ComponentType<Pick<ShellProps, 'overlay'>>;
  /** The questions and lists. */
  Panel?: ComponentType<PanelProps>;
};

/** The layers of a phone's player, from the picture up. */
export function PlayerShell({
  Controls = PlayerOverlay,
  Offers = SkipInfoOverlay,
  Panel,
  overlay,
  video,
  isCovered,
  coverImage,
  isAdPlaying = false,
  serverAd,
}: PlayerShellProps) {
  const text = useText();
  const player = usePlayer();
  const { control$ } = player;
  const isBuffering = useField(control$, 'isBuffering');
  const hasError = useField(control$, 'error');
  // Nobody needs the controls before the picture moves, so they don't hold it up.
  const hasBegun = useRef(false);
  hasBegun.current ||= !isCovered;
  const isShown = useField(overlay.visibility, 'isShown') && !hasError && !isAdPlaying;
  const isAsking = useField(control$, 'selectedModal') !== 'NONE';
  const signsOfLife = {
    onTouchStart: player.viewerActed,
    onPointerMove: player.viewerActed,
    onKeyDownCapture: player.viewerActed,
  };
  // Only browsers tell of these.
  const mouseAndKeys = {
    onPointerMove({ nativeEvent: { pointerType, buttons } }: PointerEvent) {
      if (pointerType === 'mouse' && !buttons) overlay.setOverlayTimeoutShow();
    },
    onKeyDownCapture: overlay.setOverlayTimeoutShow,
  };

  return (
    <View {...signsOfLife} style={styles.player}>
      <View {...outOfReach(isAsking)} {...mouseAndKeys} style={styles.unmarkable}>
        {video}
        <PlayerOverlayOnCast />
        <Pressable
          aria-label={text('show_controls')}
          aria-hidden={isCovered}
          // Screen readers find this while the controls are hidden, and the controls in place of it.
          accessible={!isShown}
          tabIndex={-1}
          disabled={hasError || isAdPlaying}
          onPress={overlay.toggle}
          style={StyleSheet.absoluteFill}
        >
          <FadingLayer isShown={isShown} milliseconds={180} staysAlive>
            <LinearGradient
              colors={overlayColors}
              style={[StyleSheet.absoluteFill, styles.untouchable]}
            />
            <View
              {...outOfReach(isAdPlaying)}
              // The controls stay under a finger, and for those who move through them with a keyboard.
              onTouchStart={overlay.clearOverlayTimer}
              onTouchEnd={overlay.keepForAWhile}
              onFocus={overlay.setOverlayTimeoutShow}
              style={styles.fill}
            >
              {hasBegun.current && <Controls />}
            </View>
          </FadingLayer>
          {isBuffering && !isCovered && <BufferingRing />}
        </Pressable>
        <Offers overlay={overlay} />
        {serverAd ? <AdControl ad={serverAd} /> : isAdPlaying && <AdExit />}
        <FadingLayer isShown={isCovered} milliseconds={750}>
          <InitialLoader coverImage={coverImage} />
        </FadingLayer>
      </View>
      <PlayerModal Panel={Panel} />
    </View>
  );
}

const styles = StyleSheet.create({
  player: { flex: 1, overflow: 'hidden', backgroundColor: colors.background },
  fill: { flex: 1 },
  // A double click would colour all the controls.
  unmarkable: { flex: 1, userSelect: 'none' },
  untouchable: { pointerEvents: 'none' },
});
