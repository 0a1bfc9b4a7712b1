/*
 * Draws a placeholder for a rail: a title bar and a line of empty tiles, sized by the same
 * functions as a loaded row. With `onFocus`, the first place also holds a focusable tile, so the
 * rail can take the focus before its items arrive.
 */
import { StyleSheet, View } from 'react-native';
import { colors, normalize } from '#/components';
import type { RailData } from '#/services/readers/rail';
import { PendingTile } from '../parts/PendingTile';
import { rowHeightOf } from '../parts/Row';
import { frame, textSizes, tileGap, tileSizeOf } from '../parts/sizes';

/** At least as many tiles as fit on the screen. */
const places = Array.from({ length: 12 }, (_, index) => index);

type RailSkeletonProps = {
  /**
   * Partial, because `RailPage` draws skeletons before it knows the rails and passes just an
   * orientation.
   */
  rail: Partial<RailData>;
  /** Without `onFocus`, the skeleton can't get the focus. */
  onFocus?: () => void;
};

export function RailSkeleton({ rail, onFocus }: RailSkeletonProps) {
  const size = tileSizeOf(rail);
  return (
    <View style={[styles.rail, { height: rowHeightOf(size.height) }]}>
      <View style={styles.title} />
      <View style={styles.tiles}>
        {places.map((place) => (
          <View key={place} style={[styles.tile, size]}>
            {place === 0 && onFocus && (
              <View style={styles.first}>
                <PendingTile size={size} label={rail.title} onFocus={onFocus} />
              </View>
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

const shape = { borderRadius: normalize(10), backgroundColor: colors.surface };

/**
 * The gap between tiles includes a frame's width for each neighbour, and the negative margin of
 * `first` lets the focusable tile spread into it.
 */
const styles = StyleSheet.create({
  rail: { justifyContent: 'flex-end', paddingBottom: normalize(14) + frame },
  title: {
    ...shape,
    width: normalize(320),
    height: textSizes.regular,
    marginBottom: normalize(26),
  },
  tiles: { flexDirection: 'row', gap: tileGap + 2 * frame },
  tile: { ...shape, backgroundColor: colors.picture },
  first: { margin: -frame },
});
