/*
 * Fills its parent with a gradient and lays the children over it in a view of the same size.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLORS } from '../theme/themeTokens';

type GradientWrapperProps = {
  children?: ReactNode;
  childrenContainerStyle?: StyleProp<ViewStyle>;
};

/** The background of most phone pages. */
export function GradientWrapper({ children, childrenContainerStyle }: GradientWrapperProps) {
  // `childrenContainerStyle` applies to the inner view, so a background colour in it covers the
  // gradient.
  return (
    <LinearGradient colors={[COLORS.COLOR_2A3742, COLORS.COLOR_101519]} style={styles.fill}>
      <View style={[styles.fill, childrenContainerStyle]}>{children}</View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
