/*
 * Sweeps a band of light over its children from left to right, again and again, until it unmounts
 * or the viewer asks for reduced motion. The frame clips the band and is hidden from screen
 * readers.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';
import { hasNativeDriver } from '#/platform/motion';
import { useReducedMotion } from '#/platform/reducedMotion';
import { COLORS } from '../theme/themeTokens';

const SWEEP = 1500;
const band = [
  `${COLORS.COLOR_FFFFFF}00`,
  COLORS.COLOR_FFFFFF1A,
  `${COLORS.COLOR_FFFFFF}00`,
] as const;

/**
 * A single gradient moves across all placeholder shapes of a page. That is cheaper than an animation for each shape.
 */
export function ShimmerAnimator({ children }: { children: ReactNode }) {
  const { width } = useWindowDimensions();
  const reducedMotion = useReducedMotion();
  // Runs from -1 to 1 and is multiplied by the window's width below. In a window 400 wide the band
  // moves from -400 to 400, so it starts and ends outside the frame.
  const [sweep] = useState(() => new Animated.Value(-1));

  useEffect(() => {
    // Without a loop the value stays at -1, which leaves the band out of sight and the placeholder
    // shapes still.
    if (reducedMotion) return;
    const motion = Animated.loop(
      Animated.timing(sweep, {
        toValue: 1,
        duration: SWEEP,
        easing: Easing.linear,
        useNativeDriver: hasNativeDriver,
      }),
    );
    motion.start();
    return () => motion.stop();
  }, [sweep, reducedMotion]);

  const translateX = Animated.multiply(sweep, width);
  return (
    <View aria-hidden style={styles.frame}>
      {children}
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateX }] }]}>
        <LinearGradient
          colors={band}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
