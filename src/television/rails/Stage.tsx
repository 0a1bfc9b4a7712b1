/*
 * Draws a large picture at the top right of the screen, fades it into black on the left and at the
 * bottom, and writes the title, details and description over the dark part. The layers are stacked
 * in the order they are rendered: picture, two gradients, text. `About` draws the text and is left
 * out when there is no item.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Fragment } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  COLORS,
  FONTS,
  normalize,
  normalizeHeight,
  WINDOW_HEIGHT,
  WINDOW_WIDTH,
} from '#/components';
import { TvPlaceHolderImage } from '#/components/television';
import type { RailItem } from '#/services/pages';
import { toHHMMSS } from '#/utils/duration';
import { edge, pageLeft, textSizes } from '../parts/sizes';
import { useSpotlight } from './spotlight';

/**
 * Anchored at the top right, this leaves `normalize(450)` free on the left and
 * `normalizeHeight(220)` at the bottom. The stops of the gradients in `Stage` depend on these two
 * numbers.
 */
const picture = {
  width: WINDOW_WIDTH - normalize(450),
  height: WINDOW_HEIGHT - normalizeHeight(220),
};

/** Pictures without lettering go first: the page writes the title itself. */
const pictureOf = (item: RailItem) =>
  item.largeScreenImageUrl ??
  item.customWebBannerImage ??
  item.boxCoverImage ??
  item.coverImage ??
  item.posterImage;

/**
 * Empty values are dropped, because `About` puts a bar before each detail but the first and a gap
 * would leave a stray bar. Four genres, a duration of 0 and the year 2020 become the first three
 * genres and 2020.
 */
const detailsOf = ({ secondaryGenre = [], duration, releaseYear }: RailItem) =>
  [...secondaryGenre.slice(0, 3), duration && toHHMMSS(duration), releaseYear].filter(Boolean);

/** The title in the spotlight, large behind the rails. */
export function Stage() {
  const item = useSpotlight().useValue();
  // The gradients hide the picture's edges, so their stops must follow its size. On a 1920 by 1080
  // window with unscaled lengths, the picture starts at x = 450 and the first gradient stays solid
  // until 0.235 × 1920 = 451. The picture ends at y = 1080 − 220 = 860, and the second gradient is
  // solid from 0.78 × 1080 = 842.
  return (
    <View style={StyleSheet.absoluteFill}>
      <TvPlaceHolderImage
        source={{ uri: item && pictureOf(item) }}
        resizeMode="cover"
        bannerCard
        placeholderBG={COLORS.COLOR_000000}
        style={[styles.picture, picture]}
      />
      <LinearGradient
        colors={[COLORS.COLOR_000000, COLORS.COLOR_000000B3, COLORS.COLOR_00000000]}
        locations={[0.235, 0.4, 0.65]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
      <LinearGradient
        colors={[COLORS.COLOR_00000000, COLORS.COLOR_000000]}
        locations={[0.3, 0.78]}
        style={StyleSheet.absoluteFill}
      />
      {item && <About item={item} />}
    </View>
  );
}

/**
 * The rating stands outside the list of details, so it gets a ground of its own and no bar before
 * it. `!!rating` matters when the rating is an empty string: React Native doesn't accept a bare
 * string inside a `View`, while `false` draws nothing.
 */
function About({ item }: { item: RailItem }) {
  const { title, description, rating } = item;
  return (
    <View style={styles.about}>
      <Text role="heading" numberOfLines={2} style={styles.title}>
        {title?.trim()}
      </Text>
      <View style={styles.details}>
        {detailsOf(item).map((detail, index) => (
          <Fragment key={detail}>
            {index > 0 && <View style={styles.bar} />}
            <Text style={styles.detail}>{detail}</Text>
          </Fragment>
        ))}
        {!!rating && <Text style={[styles.detail, styles.rating]}>{rating}</Text>}
      </View>
      <Text numberOfLines={2} style={styles.description}>
        {description?.trim()}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, right: 0 },
  about: {
    position: 'absolute',
    top: edge.y,
    left: pageLeft,
    width: normalize(850),
    height: normalizeHeight(310),
    justifyContent: 'flex-end',
    gap: normalizeHeight(14),
  },
  title: { color: COLORS.COLOR_FFFFFF, fontFamily: FONTS.ROBOTO_BOLD, fontSize: textSizes.hero },
  details: { flexDirection: 'row', alignItems: 'center', gap: normalize(14) },
  detail: {
    color: COLORS.COLOR_FFFFFFE6,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: textSizes.small,
  },
  bar: { width: normalize(2), height: normalize(22), backgroundColor: COLORS.COLOR_FFFFFF66 },
  rating: {
    paddingHorizontal: normalize(10),
    borderRadius: normalize(4),
    backgroundColor: COLORS.COLOR_FFFFFF33,
    fontFamily: FONTS.ROBOTO_BOLD,
  },
  description: {
    color: COLORS.COLOR_FFFFFFCC,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: textSizes.small,
    lineHeight: normalize(36),
  },
});
