/*
 * Draws a rail whose cards lie along the bottom of a full-width picture, with a round button at
 * its top right that opens the whole list. The picture is placed absolutely and comes first in the
 * tree, so the button and the strip are painted over it. `railViews` picks this view only when
 * `themePictureOf` finds a picture for the rail, and takes `THEMED_HEIGHT` as the rail's height
 * before any items are there. Card presses go to the page's `open` from the rail host.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button, Card, COLORS, gridInset, Icon, normalize, PlaceHolderImage } from '#/components';
import { openSeeAll } from '#/flows/rails/openSeeAll';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import type { RailData } from '#/services/readers/rail';
import { type RailProps, useRailHost } from './railHost';
import { Strip } from './Strip';

const ABOVE = normalize(24);
const PICTURE_HEIGHT = normalize(platformFlags.isTab ? 472 : 336);
/**
 * The `rail` style uses the same two parts, as its top margin and its height. Change them
 * together, or the page reckons with a height that the rail doesn't have.
 */
export const THEMED_HEIGHT = ABOVE + PICTURE_HEIGHT;

/**
 * Both sizes are close to 16:9 (400 / 225 and 254 / 143). The width also sets the scroll step in
 * `Strip`, so the cards have to be drawn at exactly this size.
 */
const cardSize = platformFlags.isTab
  ? { width: normalize(400), height: normalize(225) }
  : { width: normalize(254), height: normalize(143) };

/** Returns the picture behind a themed rail, or undefined for other rails. */
export const themePictureOf = ({ smallScreenImageUrl, largeScreenImageUrl }: Partial<RailData>) =>
  platformFlags.isTab ? largeScreenImageUrl : smallScreenImageUrl;

export function ThemedRail({ rail, items, content }: RailProps) {
  const text = useText();
  const { open } = useRailHost();
  const { width } = useWindowDimensions();
  return (
    <View style={styles.rail}>
      <PlaceHolderImage
        source={{ uri: themePictureOf(rail) }}
        resizeMode="cover"
        bannerCard
        style={[styles.picture, { width, height: PICTURE_HEIGHT }]}
      />
      <Button
        aria-label={`${text('view_all')}: ${rail.title ?? ''}`}
        onPress={() => openSeeAll(rail, items)}
        style={styles.more}
      >
        <Icon name="ChevronRight" size={normalize(24)} />
      </Button>
      <View style={{ height: cardSize.height }}>
        <Strip
          items={items}
          itemWidth={cardSize.width}
          content={content}
          renderItem={(item) => <Card rail={rail} item={item} size={cardSize} onPress={open} />}
        />
      </View>
    </View>
  );
}

const buttonSize = normalize(48);

/**
 * The picture and the button are absolute and take no part in the layout, so `flex-end` moves just
 * the strip to the bottom, above the padding.
 */
const styles = StyleSheet.create({
  rail: {
    height: PICTURE_HEIGHT,
    marginTop: ABOVE,
    justifyContent: 'flex-end',
    paddingBottom: normalize(16),
  },
  picture: { position: 'absolute', top: 0, left: 0 },
  more: {
    position: 'absolute',
    top: normalize(20),
    right: gridInset,
    width: buttonSize,
    height: buttonSize,
    borderRadius: buttonSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.COLOR_5687E6CC,
  },
});
