import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { hasNativeDriver } from '#/platform/motion';

type FillProps = {
  /** The share of the parent that is covered in the end: 0 to 1. */
  share: number;
  milliseconds: number;
  color: string;
};

/** An animated bar that grows evenly over its parent, from the left. */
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
