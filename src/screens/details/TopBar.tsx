import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  type CardSize,
  COLORS,
  GradientHeader,
  normalize,
  normalizeFont,
  typography,
} from '#/components';

interface TopBarProps {
  title?: string;
  /** How far the picture is scrolled away. */
  scroll: Animated.Value;
  /** The picture that the bar lies over. Beside it the lists have the page to themselves. */
  picture: CardSize;
}

/** The way back, always at hand. Once the page's own title has gone, the bar says it. */
export function TopBar({ title, scroll, picture }: TopBarProps) {
  const { top } = useSafeAreaInsets();
  /** Where the page's own title begins to slide under the bar. */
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
    fontSize: normalizeFont(18),
    textAlign: 'center',
  },
});
