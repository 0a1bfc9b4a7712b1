/*
 * Fades its children in once, when they are mounted. A single animated value drives both the
 * opacity and the slide.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { hasNativeDriver } from '#/platform/motion';

type FadeInProps = {
  children: ReactNode;
  /** How far above their final position the children start. They slide down while they fade in. */
  from?: number;
  style?: StyleProp<ViewStyle>;
};

export function FadeIn({ children, from = 0, style }: FadeInProps) {
  // Kept in state, so redrawing doesn't start the fade again.
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const motion = Animated.timing(opacity, {
      toValue: 1,
      duration: 300,
      useNativeDriver: hasNativeDriver,
    });
    motion.start();
    return () => motion.stop();
  }, [opacity]);

  // With `from` 20, the children start at -20 and are at -10 when half opaque.
  const translateY = opacity.interpolate({ inputRange: [0, 1], outputRange: [-from, 0] });
  return (
    <Animated.View style={[style, { opacity }, !!from && { transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
}
