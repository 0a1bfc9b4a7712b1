import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps, type ComponentType, useRef } from 'react';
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
  /** The controls that are hidden after a timeout. */
  Controls?: ComponentType;
  /** Offers to skip the intro or to play the next episode, also while the controls are hidden. */
  Offers?: ComponentType<Pick<ShellProps, 'overlay'>>;
  /** Renders the prompts, forms and lists that `selectedModal` names. */
  Panel?: ComponentType<PanelProps>;
} & Pick<ComponentProps<typeof AdControl>, 'openAdvertiser'>;

/** The layers of the phone's player, from the video at the bottom to the panels on top. */
export function PlayerShell({
  Controls = PlayerOverlay,
  Offers = SkipInfoOverlay,
  Panel,
  openAdvertiser,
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
  // The controls are first mounted when playback has started, so that they don't delay the start.
  const hasBegun = useRef(false);
  hasBegun.current ||= !isCovered;
  const isShown = useField(overlay.visibility, 'isShown') && !hasError && !isAdPlaying;
  const isAsking = useField(control$, 'selectedModal') !== 'NONE';
  const signsOfLife = {
    onTouchStart: player.viewerActed,
    onPointerMove: player.viewerActed,
    onKeyDownCapture: player.viewerActed,
  };
  // For browsers: moving the mouse or pressing a key shows the controls.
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
          // Not while the controls are shown: screen readers ignore all children of an `accessible` view.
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
              // The controls stay visible while a finger is on them, and while the focus moves through them.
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
        {serverAd ? (
          <AdControl ad={serverAd} openAdvertiser={openAdvertiser} />
        ) : (
          isAdPlaying && <AdExit />
        )}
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
  // A double click would select the texts of the controls.
  unmarkable: { flex: 1, userSelect: 'none' },
  untouchable: { pointerEvents: 'none' },
});
