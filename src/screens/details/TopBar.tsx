import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type CardSize, COLORS, GradientHeader, normalize, typography } from '#/components';

interface TopBarProps {
  title?: string;
  scroll: Animated.Value;
  /** The bar is only as wide as the picture, so that it doesn't cover the lists beside the picture in wide windows. */
  picture: CardSize;
}

/** Keeps the back button visible. Shows `title` once the page's own heading has scrolled under the bar. */
export function TopBar({ title, scroll, picture }: TopBarProps) {
  const { top } = useSafeAreaInsets();
  /** The scroll offset at which the page's own heading reaches the bar. */
  const meeting = picture.height - top - normalize(104);
  const appearing = (from: number, to: number) =>
    scroll.interpolate({
      inputRange: [meeting + normalize(from), meeting + normalize(to)],
      outputRange: [0, 1],
      extrapolate: 'clamp',
    });
  return (
    <View style={[styles.place, { width: picture.width }]}>
      <Animated.View aria-hidden style={[styles.bar, { opacity: appearing(-48, 0) }]}>
        <Animated.Text numberOfLines={1} style={[styles.title, { opacity: appearing(24, 40) }]}>
          {title}
        </Animated.Text>
      </Animated.View>
      <GradientHeader />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', zIndex: 1, top: 0, left: 0, pointerEvents: 'box-none' },
  bar: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    paddingHorizontal: normalize(56),
    paddingBottom: normalize(12),
    backgroundColor: COLORS.COLOR_101519,
    pointerEvents: 'none',
  },
  title: {
    ...typography.label,
    textAlign: 'center',
  },
});
