import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CardSize } from '#/components';
import { Tile } from './Tile';

type PendingTileProps = {
  size: CardSize;
  /** What is loading. */
  label?: string;
  onFocus?: () => void;
  children?: ReactNode;
};

/**
 * Stands in for a list that is still loading. An arrow key that leads to the list gives this tile the focus, which goes on
 * to the list when it comes. Without the tile the key would do nothing, and the next one would lead elsewhere.
 */
export const PendingTile = (props: PendingTileProps) => (
  <View style={styles.place}>
    <Tile standsIn aria-busy {...props} />
  </View>
);

const styles = StyleSheet.create({
  place: { flexDirection: 'row' },
});
