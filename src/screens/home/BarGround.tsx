import { Animated, StyleSheet } from 'react-native';
import { COLORS, normalize } from '#/components';

/** The top bar is transparent at first. This background fades in when the page scrolls under the bar. */
export function BarGround({ scroll, height }: { scroll: Animated.Value; height: number }) {
  const opacity = scroll.interpolate({
    inputRange: [0, normalize(48)],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  return <Animated.View aria-hidden style={[styles.ground, { height, opacity }]} />;
}

const styles = StyleSheet.create({
  ground: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: COLORS.COLOR_101519,
    pointerEvents: 'none',
  },
});
