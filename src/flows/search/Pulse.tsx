/*
 * Draws two circles that grow and fade out, over and over. A single animated value runs from 0 to
 * 1, and both the scale and the opacity of each circle are derived from it, so they stay in step.
 * With reduced motion, no animation starts and nothing is drawn.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { COLORS } from '#/components';
import { hasNativeDriver } from '#/platform/motion';
import { useReducedMotion } from '#/platform/reducedMotion';

/** Final size and initial opacity of the rings. */
const rings = [
  { scale: 1.7, opacity: 0.4 },
  { scale: 2.25, opacity: 0.5 },
];

/** Rings that grow behind the microphone button while the app listens. */
export function Pulse() {
  const reducedMotion = useReducedMotion();
  // Kept in state so that later renders use the same value that the loop drives.
  const [growth] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (reducedMotion) return;
    const motion = Animated.loop(
      Animated.timing(growth, {
        toValue: 1,
        delay: 500,
        duration: 2000,
        easing: Easing.out(Easing.quad),
        useNativeDriver: hasNativeDriver,
      }),
    );
    motion.start();
    return () => motion.stop();
  }, [growth, reducedMotion]);

  if (reducedMotion) return null;
  // Halfway, at 0.5, the first ring has scale 1.35 and opacity 0.2.
  return rings.map(({ scale, opacity }) => (
    <Animated.View
      key={scale}
      style={[
        styles.ring,
        {
          opacity: growth.interpolate({ inputRange: [0, 1], outputRange: [opacity, 0] }),
          transform: [
            { scale: growth.interpolate({ inputRange: [0, 1], outputRange: [1, scale] }) },
          ],
        },
      ]}
    />
  ));
}

const styles = StyleSheet.create({
  ring: {
    ...StyleSheet.absoluteFill,
    borderRadius: 1000,
    backgroundColor: COLORS.COLOR_5687E6CC,
  },
});
