/*
 * Puts its children in a rounded, bordered box with a gradient from top to bottom. The box is as
 * high as its content.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { normalize, normalizeHeight } from '../theme/scaling';
import { COLORS } from '../theme/themeTokens';

export function BorderBoxGradient({ children }: { children?: ReactNode }) {
  return (
    <LinearGradient colors={[COLORS.COLOR_2A3742, COLORS.COLOR_101823]} style={styles.box}>
      {children}
    </LinearGradient>
  );
}

/**
 * `overflow: 'hidden'` keeps the children from covering the rounded corners.
 */
const styles = StyleSheet.create({
  box: {
    marginTop: normalizeHeight(20),
    paddingHorizontal: normalize(20),
    borderWidth: 1,
    borderColor: COLORS.COLOR_53687A,
    borderRadius: normalize(24),
    overflow: 'hidden',
  },
});
