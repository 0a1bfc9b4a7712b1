import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { hasNativeDriver } from '#/platform/motion';

type FillProps = {
  /** 0 to 1: how much of the parent the bar covers when it has stopped growing. */
  share: number;
  milliseconds: number;
  color: string;
};

/** A bar that grows from the left over its parent. */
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
