/*
 * Fades a dark layer over the picture. The colour is exported separately, for players that draw
 * their own layer.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

/** Dark enough to make white icons visible on a white picture. */
export const SHADE = '#0000006b';

export function Shade({ isShown }: { isShown: boolean }) {
  // The initialiser runs once, so re-renders keep the same value and fades continue from it.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const toValue = isShown ? 1 : 0;
    Animated.timing(opacity, { toValue, duration: 180, useNativeDriver: true }).start();
  }, [opacity, isShown]);
  return <Animated.View pointerEvents="none" style={[styles.shade, { opacity }]} />;
}

const styles = StyleSheet.create({
  shade: { ...StyleSheet.absoluteFill, backgroundColor: SHADE },
});
