import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CardSize } from '#/components';
import { Tile } from './Tile';

type PendingTileProps = {
  size: CardSize;
  /** Names the list for screen readers. */
  label?: string;
  onFocus?: () => void;
  children?: ReactNode;
};

/**
 * A focusable placeholder for a list that is still loading. When the list arrives, the focus moves to one of its items.
 * Without the placeholder an arrow key towards the list would do nothing, and the next key would move the focus elsewhere.
 */
export const PendingTile = (props: PendingTileProps) => (
  <View style={styles.place}>
    <Tile standsIn aria-busy {...props} />
  </View>
);

const styles = StyleSheet.create({
  place: { flexDirection: 'row' },
});
