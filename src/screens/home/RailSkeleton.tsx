import { StyleSheet, View } from 'react-native';
import { COLORS, cardSizeOf, gridInset, normalize, ShimmerAnimator } from '#/components';
import { ORIENTATIONS } from '#/constants/rails';
import type { RailRecord } from '#/services/pages';
import { HERO_HEIGHT } from './HeroCarousel';
import { HEADING_HEIGHT } from './RailHeadingRow';
import { cardGap } from './Strip';

/** More than any window shows. */
const cards = Array.from({ length: 10 }, (_, index) => index);

/** Where the cards of a rail will be. */
export function RailSkeleton({ rail }: { rail: Pick<RailRecord, 'orientation' | 'cardSize'> }) {
  const size = cardSizeOf(rail);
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

/** Before anything is known of a page. */
export const PageSkeleton = () => (
  <ShimmerAnimator>
    <View style={styles.hero} />
    <RailSkeleton rail={{ orientation: ORIENTATIONS.PORTRAIT }} />
    <RailSkeleton rail={{}} />
  </ShimmerAnimator>
);

const styles = StyleSheet.create({
  hero: { height: HERO_HEIGHT, backgroundColor: COLORS.COLOR_SWITCH_BG },
  rail: { overflow: 'hidden' },
  title: {
    width: normalize(140),
    height: normalize(14),
    marginTop: HEADING_HEIGHT - normalize(28),
    marginBottom: normalize(14),
    marginLeft: gridInset,
    borderRadius: normalize(4),
    backgroundColor: COLORS.COLOR_SWITCH_BG,
  },
  cards: { flexDirection: 'row', gap: cardGap, paddingHorizontal: gridInset },
  card: { borderRadius: normalize(8), backgroundColor: COLORS.COLOR_SWITCH_BG },
});
