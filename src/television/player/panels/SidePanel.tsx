/*
 * Provides the frame and the title for panels at the right edge of the screen. `begin` and
 * `isReady` pass unchanged to `PanelFrame`, which moves the focus in and traps it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions } from 'react-native';
import { COLORS, normalize, normalizeHeight, typography } from '#/components';
import { sidePanelWidth } from '#/player/sidePanel';
import { edge } from '../../parts/sizes';
import { PanelFrame } from './PanelFrame';

type SidePanelProps = { begin?: string; isReady?: boolean; children: ReactNode };

export function SidePanel({ children, ...frame }: SidePanelProps) {
  // The width follows the window, so it is computed in each render and not in the style sheet.
  const width = sidePanelWidth(useWindowDimensions().width);
  return (
    <PanelFrame {...frame} style={[styles.panel, { width }]}>
      <LinearGradient colors={shade} style={StyleSheet.absoluteFill} />
      {children}
    </PanelFrame>
  );
}

export const PanelTitle = ({ children }: { children: string }) => (
  <Text role="heading" style={styles.title}>
    {children}
  </Text>
);

/**
 * `F2` is appended as the alpha of the first colour, 242 of 255 or about 95% opaque, which works
 * only while that constant has six hex digits.
 */
const shade = [`${COLORS.COLOR_380460}F2`, COLORS.COLOR_000000D9] as const;

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    paddingVertical: edge.y,
    paddingLeft: normalize(40),
    paddingRight: edge.x,
  },
  title: {
    ...typography.heading,
    marginTop: normalizeHeight(24),
    marginBottom: normalizeHeight(12),
  },
});
