import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { COLORS } from '../theme/themeTokens';

type LoaderProps = {
  size?: 'large' | 'small';
  /** Covers its parent instead of taking a place beside its siblings. */
  overlay?: boolean;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

export function Loader({ size = 'large', overlay = true, color, style }: LoaderProps) {
  const { primaryColor = COLORS.COLOR_FFDF00 } = useTheme();
  return (
    <View style={[styles.loader, overlay ? styles.overlay : styles.inFlow, style]}>
      <ActivityIndicator size={size} color={color ?? primaryColor} />
    </View>
  );
}

const styles = StyleSheet.create({
  loader: { alignItems: 'center', justifyContent: 'center' },
  overlay: {
    ...StyleSheet.absoluteFill,
    opacity: 0.5,
    backgroundColor: COLORS.COLOR_010101E6,
  },
  inFlow: { flex: 1 },
});
