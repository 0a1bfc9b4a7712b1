/*
 * Shows the sports of a category as a strip of small tiles with icon and name. A press opens the
 * sport's own page, where the same menu can mark the current sport. The host supplies both the
 * page being shown and the category to pass on.
 */
import { Image } from 'expo-image';
import { StyleSheet, Text } from 'react-native';
import { Button, COLORS, colors, FONTS, normalize, textSizes } from '#/components';
import { openPage } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import platformFlags from '#/platform/flags';
import type { RailItem } from '#/services/readers/railItem';
import { getFullImagePath } from '#/store/images';
import { type RailProps, useRailHost } from './railHost';
import { Strip } from './Strip';

const tile = platformFlags.isTab
  ? { width: normalize(120), height: normalize(96) }
  : { width: normalize(84), height: normalize(72) };
/**
 * The tile's top margin is the other 20 units: 72 + 20 = 92 on a phone, 96 + 20 = 116 on a tablet.
 * Change both together.
 */
export const SPORTS_MENU_HEIGHT = tile.height + normalize(20);

/** Turns "motor racing" into "Motor Racing". */
const inCapitals = (title?: string) =>
  title?.replace(/(^|\s)\S/g, (letter) => letter.toUpperCase());

export function SportsMenu({ items, content }: RailProps) {
  // `linkToPage` is the page on display. The tile with that id is selected and disabled, so a
  // sport can't open itself again. If no tile has it, `findIndex` passes -1 as `chosen`.
  const { linkToPage, opener } = useRailHost();
  // The sport's id becomes the `linkToPage` of the new page, while the category stays the same.
  // Going from one sport to another therefore keeps the category they belong to.
  const open = ({ id, title }: RailItem) =>
    openPage(routeNames.SPORT_SCREEN, {
      categoryId: opener.categoryId,
      linkToPage: id,
      title: inCapitals(title),
    });

  return (
    <Strip
      items={items}
      itemWidth={tile.width}
      content={content}
      chosen={items.findIndex(({ id }) => id === linkToPage)}
      renderItem={(item) => (
        <Button
          selected={item.id === linkToPage}
          disabled={item.id === linkToPage}
          onPress={() => open(item)}
          style={[styles.tile, item.id === linkToPage && styles.selected]}
        >
          <Image
            source={getFullImagePath(item.thumbnailImage)}
            accessibilityLabel=""
            contentFit="contain"
            style={styles.icon}
          />
          <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.title}>
            {inCapitals(item.title)}
          </Text>
        </Button>
      )}
    />
  );
}

const iconSize = normalize(platformFlags.isTab ? 32 : 24);

/**
 * The `tile` constant is spread in here, so the strip's `itemWidth` and the drawn tile have the
 * same width.
 */
const styles = StyleSheet.create({
  tile: {
    ...tile,
    marginTop: normalize(20),
    borderRadius: normalize(8),
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(6),
    paddingHorizontal: normalize(4),
    backgroundColor: COLORS.COLOR_0B1C34,
  },
  selected: { backgroundColor: colors.accentGround },
  icon: { width: iconSize, height: iconSize },
  title: {
    color: COLORS.COLOR_FFFFFFE6,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: textSizes.tiny,
  },
});
