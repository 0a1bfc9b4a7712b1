/*
 * Shows an endlessly turning ring in the middle of its parent while it is mounted. It lets touches
 * through to whatever lies below.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { COLORS, colors } from '#/components';
import { hasNativeDriver } from '#/platform/motion';
import { scaled } from '../scaled';

export function BufferingRing() {
  // The initialiser runs once, so later renders keep the same value and the turn isn't
  // interrupted.
  const [turn] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // 0 and 360 degrees look the same and the speed is constant, so the restart after 900
    // milliseconds can't be seen.
    const motion = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: 900,
        easing: Easing.linear,
        useNativeDriver: hasNativeDriver,
      }),
    );
    motion.start();
    return () => motion.stop();
  }, [turn]);

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <View role="progressbar" style={styles.middle}>
      <Animated.View style={[styles.ring, { transform: [{ rotate }] }]} />
    </View>
  );
}

const SIZE = scaled(78);

/**
 * Half the size as radius makes a circle; the one differently coloured edge makes its turning
 * visible.
 */
const styles = StyleSheet.create({
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  ring: {
    width: SIZE,
    height: SIZE,
    borderWidth: scaled(4),
    borderRadius: SIZE / 2,
    borderColor: COLORS.COLOR_FFFFFF4D,
    borderTopColor: colors.accent,
  },
});
