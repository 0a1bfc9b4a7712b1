/*
 * Draws a vertical bar that fades out and in for as long as it is mounted.
 */
import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type TextStyle } from 'react-native';
import { hasNativeDriver } from '#/platform/motion';

/** Replaces the system's text cursor in fields that hide it. */
export function BlinkingCursor({ style }: { style?: StyleProp<TextStyle> }) {
  // Created once, so re-rendering doesn't detach the bar from the running animation.
  const [opacity] = useState(() => new Animated.Value(1));

  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 500, useNativeDriver: hasNativeDriver });
    const blinking = Animated.loop(Animated.sequence([fade(0), fade(1)]));
    blinking.start();
    // The loop has no end of its own.
    return () => blinking.stop();
  }, [opacity]);

  return <Animated.Text style={[style, { opacity }]}>|</Animated.Text>;
}
