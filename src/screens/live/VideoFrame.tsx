/*
 * Places the player's content either at the position that the layout gives or over the whole
 * parent. The children keep their position in the tree in both modes, so React doesn't remount
 * them when full screen starts or ends.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, colors, IconButton, normalize } from '#/components';
import { useText } from '#/localisation';
import type { Layout } from './useLayout';

interface VideoFrameProps {
  /**
   * Supplies `top`, `width` and `height`; ignored in full screen, where `fullScreen` sets these
   * three instead.
   */
  place: Layout['video'];
  isFullScreen?: boolean;
  onBack: () => void;
  children: ReactNode;
}

/** Has no back button in full screen, where the player's controls contain one. */
export function VideoFrame({ place, isFullScreen = false, onBack, children }: VideoFrameProps) {
  const text = useText();
  return (
    <View style={[styles.frame, isFullScreen ? styles.fullScreen : place]}>
      {children}
      {!isFullScreen && (
        <IconButton icon="BackArrow" label={text('back')} onPress={onBack} style={styles.back} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { position: 'absolute', left: 0, zIndex: 1, backgroundColor: colors.background },
  fullScreen: { top: 0, width: '100%', height: '100%' },
  back: {
    position: 'absolute',
    top: normalize(16),
    left: normalize(20),
    borderRadius: normalize(24),
    // Keeps the white arrow visible on bright pictures.
    backgroundColor: COLORS.COLORS_0000006B,
  },
});
