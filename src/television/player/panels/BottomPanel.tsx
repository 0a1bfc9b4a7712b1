/*
 * Frames a panel that spans the width of the screen at its bottom, with a height chosen by the
 * caller. The gradient comes before the children, so it lies behind them. The call of
 * `useIdleClose` applies to each panel built on this one.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type DimensionValue, StyleSheet } from 'react-native';
import { COLORS } from '#/components';
import { edge } from '../../parts/sizes';
import { PanelFrame } from './PanelFrame';
import { useIdleClose } from './useIdleClose';

type BottomPanelProps = {
  begin?: string;
  isReady: boolean;
  height: DimensionValue;
  children: ReactNode;
};

export function BottomPanel({ height, children, ...frame }: BottomPanelProps) {
  useIdleClose();
  return (
    <PanelFrame {...frame} style={[styles.panel, { height }]}>
      <LinearGradient colors={shade} locations={[0, 0.25, 1]} style={StyleSheet.absoluteFill} />
      {children}
    </PanelFrame>
  );
}

/**
 * The colours pair with the three `locations` by index. The component above reads this only when
 * it renders, by which time the module has been evaluated.
 */
const shade = [COLORS.COLOR_00000000, COLORS.COLOR_000000D9, COLORS.COLOR_000000] as const;

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    justifyContent: 'flex-end',
    paddingHorizontal: edge.x,
    paddingBottom: edge.y,
  },
});
