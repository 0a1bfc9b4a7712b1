/*
 * Draws one slide of the hero carousel: a picture, a shade over it, and at the bottom the crown,
 * title and details. The whole slide is one button that passes its press to the caller. The shape
 * of the slide, not the kind of device, decides which picture is used. The texts end above the
 * space that the carousel's buttons and dots need.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Fragment } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  type CardSize,
  COLORS,
  colors,
  FONTS,
  Icon,
  normalize,
  PlaceHolderImage,
  pictureShade,
  textSizes,
  typography,
} from '#/components';
import platformFlags from '#/platform/flags';
import type { RailItem } from '#/services/readers/railItem';

type HeroSlideProps = {
  item: RailItem;
  /**
   * With -1 the slide can't be reached by keyboard focus.
   */
  tabIndex: 0 | -1;
  size: CardSize;
  onPress: () => void;
};

/**
 * Picks the first picture that exists, in order of preference for the slide's shape. `||` also
 * passes over empty strings, which `??` would keep.
 */
function pictureOf(item: RailItem, { width, height }: CardSize) {
  // At a height of 500 the limit is 750: a slide 800 wide takes the web banner, one 390 wide the
  // mobile banner.
  const isWide = width > height * 1.5;
  return isWide
    ? item.customWebBannerImage || item.coverImage || item.boxCoverImage
    : item.customMobileBannerImage || item.mobileBannerImage || item.coverImage || item.posterImage;
}

/**
 * Gives at most four details: the year, two genres and the rating. Secondary genres replace the
 * primary ones if there are any. A year of 2020, the genres Drama, Crime and Thriller and no
 * rating give 2020, Drama and Crime. Missing values are filtered out so that no separating bar is
 * drawn beside an empty text.
 */
function detailsOf({ releaseYear, primaryGenre, secondaryGenre, rating }: RailItem) {
  const genres = secondaryGenre?.length ? secondaryGenre : (primaryGenre ?? []);
  return [releaseYear, ...genres.slice(0, 2), rating].filter(Boolean);
}

/**
 * `size` goes to both the button and the picture, so the slide has its full size before the
 * picture is loaded.
 */
export function HeroSlide({ item, tabIndex, size, onPress }: HeroSlideProps) {
  const { title } = item;
  return (
    <Button
      aria-label={title}
      tabIndex={tabIndex}
      activeOpacity={0.9}
      onPress={onPress}
      style={size}
    >
      <PlaceHolderImage
        source={{ uri: pictureOf(item, size) }}
        resizeMode="cover"
        bannerCard
        style={size}
      />
      <LinearGradient {...pictureShade} style={styles.shade}>
        {item.isPremium && (
          <View style={styles.crown}>
            <Icon name="Crown" filled size={normalize(18)} color={colors.warning} />
          </View>
        )}
        <Text numberOfLines={2} maxFontSizeMultiplier={1.2} style={styles.title}>
          {title}
        </Text>
        <View style={styles.details}>
          {detailsOf(item).map((detail, index) => (
            <Fragment key={detail}>
              {index > 0 && <View style={styles.bar} />}
              <Text maxFontSizeMultiplier={1.2} style={styles.detail}>
                {detail}
              </Text>
            </Fragment>
          ))}
        </View>
      </LinearGradient>
    </Button>
  );
}

const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: normalize(24),
    // Leaves room for the buttons and dots that the carousel draws over its slides.
    paddingBottom: normalize(platformFlags.isTab ? 118 : 92),
  },
  crown: {
    marginBottom: normalize(8),
  },
  title: {
    ...typography.strong,
    fontSize: textSizes.hero,
    textAlign: 'center',
    textShadowColor: COLORS.COLOR_00000080,
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 6,
  },
  details: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(8),
    marginTop: normalize(6),
  },
  detail: {
    color: COLORS.COLOR_FFFFFFE6,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: textSizes.small,
  },
  bar: { width: 1, height: normalize(12), backgroundColor: COLORS.COLOR_FFFFFF66 },
});
