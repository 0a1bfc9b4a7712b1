/*
 * Shows a spinner, by default on a dimmed layer that fills the parent. A television form can add
 * its own backdrop behind the spinner, but only in the overlay variant.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { televisionForms } from '../televisionForms';
import { useTheme } from '../theme/ThemeProvider';
import { COLORS } from '../theme/themeTokens';

type LoaderProps = {
  size?: 'large' | 'small';
  /** Covers the parent instead of being placed beside its siblings. */
  overlay?: boolean;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

export function Loader({ size = 'large', overlay = true, color, style }: LoaderProps) {
  const { LoaderBackdrop } = televisionForms.useValue();
  // The spinner's colour is the `color` prop if there is one, then the theme's `primaryColor`, and
  // this constant if the theme has none.
  const { primaryColor = COLORS.COLOR_FFDF00 } = useTheme();
  return (
    <View style={[styles.loader, overlay ? styles.overlay : styles.inFlow, style]}>
      {LoaderBackdrop && overlay && <LoaderBackdrop />}
      <ActivityIndicator size={size} color={color ?? primaryColor} />
    </View>
  );
}

const styles = StyleSheet.create({
  loader: { alignItems: 'center', justifyContent: 'center' },
  overlay: {
    ...StyleSheet.absoluteFill,
    backgroundColor: COLORS.COLOR_00000080,
  },
  inFlow: { flex: 1 },
});
