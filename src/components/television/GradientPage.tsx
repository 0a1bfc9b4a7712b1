/*
 * Centres its children on a gradient that fills a television `Page`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { COLORS } from '../theme/themeTokens';
import { Page } from './Page';

export const GradientPage = ({ children }: { children: ReactNode }) => (
  <Page>
    <LinearGradient colors={[COLORS.COLOR_380460, COLORS.COLOR_000000]} style={styles.page}>
      {children}
    </LinearGradient>
  </Page>
);

/**
 * Without `flex: 1` the gradient would be only as high as its children.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
