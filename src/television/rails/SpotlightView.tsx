/*
 * Draws the page's spotlight behind the rails: a full-size backdrop with title, facts, rating and
 * description over it. It reads the item and `hasCover` from the shared spotlight, so it changes
 * whenever a highlight or a focused tile sets that value. Without an item only the backdrop is
 * drawn.
 */
import { StyleSheet, Text, View } from 'react-native';
import { colors, normalize, normalizeHeight, typography } from '#/components';
import type { RailItem } from '#/services/readers/railItem';
import { toHHMMSS } from '#/utils/duration';
import { Backdrop } from '../parts/Backdrop';
import { edge, pageLeft } from '../parts/sizes';
import { TitleText } from '../parts/TitleText';
import { useSpotlight } from './spotlight';

/** Prefers pictures without the name of the film printed on them, because `TitleText` shows the name. */
const pictureOf = (item: RailItem) =>
  item.customWebBannerImage || item.boxCoverImage || item.coverImage || item.posterImage;

/**
 * Takes at most three genres, then the duration and the year. Missing values aren't removed here:
 * without a duration the list still holds an undefined entry in that place.
 */
const factsOf = ({ secondaryGenre = [], duration, releaseYear }: RailItem) => [
  ...secondaryGenre.slice(0, 3),
  duration && toHHMMSS(duration),
  releaseYear,
];

export function SpotlightView() {
  const { item, hasCover } = useSpotlight().useValue();
  return (
    <View style={StyleSheet.absoluteFill}>
      <Backdrop uri={item && pictureOf(item)} isCover={hasCover} />
      {item && (
        <View style={styles.about}>
          <TitleText
            // `showTitle` is the name of a channel's current programme.
            title={item.showTitle ?? item.title}
            facts={factsOf(item)}
            rating={item.rating}
          />
          <Text numberOfLines={2} style={styles.description}>
            {item.description?.trim()}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * The box has a fixed height and aligns its content to the bottom, so a short title or description
 * leaves room above the text rather than below it.
 */
const styles = StyleSheet.create({
  about: {
    position: 'absolute',
    top: edge.y,
    left: pageLeft,
    width: normalize(850),
    height: normalizeHeight(310),
    justifyContent: 'flex-end',
    gap: normalizeHeight(14),
  },
  description: {
    ...typography.hint,
    color: colors.textSoft,
    lineHeight: normalize(36),
  },
});
