/*
 * Draws grey shapes in place of rails that are still loading. `RailSkeleton` imitates one known
 * rail, and `PageSkeleton` stacks three usual ones while the page's rails are unknown. Sizes come
 * from the same helpers and constants as the real rails, so little moves when the content arrives.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { cardSizeOf, colors, gridInset, normalize, ShimmerAnimator } from '#/components';
import { ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';
import type { RailData } from '#/services/readers/rail';
import { HEADING_HEIGHT } from './RailHeadingRow';
import { railViewOf } from './railViews';
import { cardGap } from './Strip';

/** More cards than fit into any window. */
const cards = Array.from({ length: 10 }, (_, index) => index);

export function RailSkeleton({ rail }: { rail: Partial<RailData> }) {
  const size = cardSizeOf(rail);
  // The hero shape fills its parent, so the parent must have a height.
  if (rail.railType === RAIL_TYPES_V3.HERO_BANNER) return <View aria-hidden style={styles.hero} />;
  return (
    <View aria-hidden style={styles.rail}>
      <View style={styles.title} />
      <View style={styles.cards}>
        {cards.map((index) => (
          <View key={index} style={[styles.card, size]} />
        ))}
      </View>
    </View>
  );
}

/**
 * The two plain rails share a type, so `PageSkeleton` takes the orientation as key and falls back
 * to the type for the hero banner.
 */
const usualRails = [
  { railType: RAIL_TYPES_V3.HERO_BANNER },
  { railType: RAIL_TYPES_V3.RAIL, orientation: ORIENTATIONS.PORTRAIT },
  { railType: RAIL_TYPES_V3.RAIL, orientation: ORIENTATIONS.LANDSCAPE },
];

export function PageSkeleton() {
  const window = useWindowDimensions();
  return (
    <ShimmerAnimator>
      {usualRails.map((rail) => (
        <View
          key={rail.orientation ?? rail.railType}
          style={{ height: railViewOf(rail, window.height)?.height }}
        >
          <RailSkeleton rail={rail} />
        </View>
      ))}
    </ShimmerAnimator>
  );
}

/**
 * The title's margins and height add up to the heading row: on a phone 22 + 14 + 14 = 50 units, so
 * the cards start where the real ones will. `overflow` cuts off the cards that don't fit.
 */
const styles = StyleSheet.create({
  hero: { flex: 1, backgroundColor: colors.picture },
  rail: { overflow: 'hidden' },
  title: {
    width: normalize(140),
    height: normalize(14),
    marginTop: HEADING_HEIGHT - normalize(28),
    marginBottom: normalize(14),
    marginLeft: gridInset,
    borderRadius: normalize(4),
    backgroundColor: colors.picture,
  },
  cards: { flexDirection: 'row', gap: cardGap, paddingHorizontal: gridInset },
  card: { borderRadius: normalize(8), backgroundColor: colors.picture },
});
