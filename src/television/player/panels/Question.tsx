/*
 * Puts a dialog on a shade that covers the whole area. `PanelFrame` gets neither `begin` nor
 * `isReady`, so the dialog's first element is focused at once.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '#/components';
import { TvDialog } from '#/components/television';
import { PanelFrame } from './PanelFrame';

export const Question = (props: ComponentProps<typeof TvDialog>) => (
  <PanelFrame style={styles.question}>
    <TvDialog {...props} />
  </PanelFrame>
);

const styles = StyleSheet.create({
  question: { ...StyleSheet.absoluteFill, backgroundColor: colors.shade },
});
