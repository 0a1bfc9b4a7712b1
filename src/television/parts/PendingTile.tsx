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
 * A placeholder for a list that is still loading, so that the arrow keys can already move the focus to the list. When
 * the list has loaded, one of its items gets the focus.
 */
export const PendingTile = (props: PendingTileProps) => (
  <View style={styles.place}>
    <Tile standsIn aria-busy {...props} />
  </View>
);

const styles = StyleSheet.create({
  place: { flexDirection: 'row' },
});
