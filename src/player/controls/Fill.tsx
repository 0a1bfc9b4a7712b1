import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { hasNativeDriver } from '#/platform/motion';

type FillProps = {
  /** How much of its parent it covers in the end: 0 to 1. */
  share: number;
  /** How long it takes to get there. */
  milliseconds: number;
  color: string;
};

/** Begins empty and fills its parent evenly from the left. */
export function Fill({ share, milliseconds, color }: FillProps) {
  const [scaleX] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const motion = Animated.timing(scaleX, {
      toValue: share,
      duration: milliseconds,
      easing: Easing.linear,
      useNativeDriver: hasNativeDriver,
    });
    motion.start();
    return () => motion.stop();
  }, [scaleX, share, milliseconds]);

  return (
    <Animated.View style={[styles.fill, { backgroundColor: color, transform: [{ scaleX }] }]} />
  );
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, transformOrigin: 'left' },
});
