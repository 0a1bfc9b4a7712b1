/*
 * Floats a round filter button over the lower right corner of the search results, with a dot on it
 * while filters are set. The parent decides what a press opens and whether the dot shows.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLORS, colors, gridInset, IconButton, normalize, useTheme } from '#/components';
import { useText } from '#/localisation';

/**
 * Together with `above` this makes the room that grids keep free, so a change of either also moves
 * the end of their content: 52 + 10 = 62 before scaling.
 */
const size = normalize(52);
const above = normalize(10);

/** Grids leave this space free at their end, so that the button doesn't cover the last cards. */
export const filterButtonRoom = size + above;

interface FilterButtonProps {
  hasFilters: boolean;
  onPress: () => void;
}

export function FilterButton({ hasFilters, onPress }: FilterButtonProps) {
  const text = useText();
  // The inset lifts the button above the system's bar. `filterButtonRoom` doesn't include it.
  const { bottom } = useSafeAreaInsets();
  const { primaryColor } = useTheme();
  return (
    <View style={[styles.place, { bottom: bottom + above }]}>
      <IconButton
        icon="Filter"
        label={text('filters')}
        color={colors.textOnLight}
        onPress={onPress}
        style={styles.button}
      />
      {hasFilters && <View style={[styles.dot, { backgroundColor: primaryColor }]} />}
    </View>
  );
}

/**
 * `place` has no size, so it fits closely round the button, and the dot's offsets count from the
 * button's own corner. The dot lies over the button and lets touches through to it.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', right: gridInset },
  button: {
    width: size,
    height: size,
    margin: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
    backgroundColor: colors.light,
    boxShadow: `0 2px 8px ${COLORS.COLOR_00000080}`,
  },
  dot: {
    position: 'absolute',
    top: normalize(12),
    right: normalize(12),
    width: normalize(8),
    height: normalize(8),
    borderRadius: normalize(4),
    pointerEvents: 'none',
  },
});
