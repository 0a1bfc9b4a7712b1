/*
 * Lays the controls over the picture: the title at the top, the bar and buttons at the bottom, and
 * a gradient behind both. The video type decides which bottom section is mounted. The caller owns
 * `isShown`; when it is false, the layer is transparent, ignores touches and its lower group can't
 * take the focus.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { COLORS, normalizeHeight } from '#/components';
import { FocusGroup } from '#/platform/focus/remote';
import { softly } from '#/platform/motion';
import { outOfReach } from '#/platform/outOfReach';
import { usePlayer } from '#/player/PlayerContext';
import { edge } from '../../parts/sizes';
import { BottomSection } from './BottomSection';
import { BottomSectionLive } from './BottomSectionLive';
import type { SeekBarProps } from './SeekBar';
import { TopSection } from './TopSection';

/**
 * Each colour belongs to the entry of `locations` with the same index, so both lists need the same
 * length. The two equal colours keep the part from 0.3 to 0.73 clear.
 */
const shade = [
  COLORS.COLOR_000000B3,
  COLORS.COLOR_00000000,
  COLORS.COLOR_00000000,
  COLORS.COLOR_000000D9,
] as const;

/**
 * `seekBar` goes to `BottomSection` only. During a live broadcast its handlers aren't attached to
 * anything.
 */
type PlayerControlViewProps = { isShown: boolean; seekBar: SeekBarProps };

/** Hidden controls stay mounted, so that they appear without delay. */
export function PlayerControlView({ isShown, seekBar }: PlayerControlViewProps) {
  const { videoType } = usePlayer();
  return (
    <View {...outOfReach(!isShown)} style={[styles.layer, softly, !isShown && styles.hidden]}>
      <LinearGradient
        colors={shade}
        // Transparent in the middle, where the subtitles are while the controls are visible.
        locations={[0, 0.3, 0.73, 1]}
        style={StyleSheet.absoluteFill}
      />
      <TopSection />
      <FocusGroup focusable={isShown ? undefined : false} style={styles.lower}>
        {videoType === 'live' ? <BottomSectionLive /> : <BottomSection {...seekBar} />}
      </FocusGroup>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'space-between',
    paddingHorizontal: edge.x,
    paddingVertical: edge.y,
  },
  hidden: { opacity: 0, pointerEvents: 'none' },
  lower: { gap: normalizeHeight(20) },
});
