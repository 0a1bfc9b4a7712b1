/*
 * Draws a row of equally large sport tiles, each with a tinted icon and a name, and opens the page
 * of the sport that is pressed. The page that hosts the rail supplies its own id and opener
 * through `useRailHost`, which is how the rail marks the sport already on screen.
 */
import { Image } from 'expo-image';
import { StyleSheet, Text, View } from 'react-native';
import { COLORS, colors, normalize, normalizeHeight, typography } from '#/components';
import { openPage } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { getFullImagePath } from '#/store/images';
import { Row } from '../parts/Row';
import { Tile } from '../parts/Tile';
import { type RailProps, useRailHost } from './railHost';

/**
 * Exported because `railViews` reserves the row's height from it before the items are loaded, so
 * tiles and reserved height must keep sharing this constant.
 */
export const SPORT = { width: normalize(220), height: normalizeHeight(150) };

export function SportsRail({ rail, items, content, onFocus }: RailProps) {
  const { linkToPage, opener } = useRailHost();
  return (
    <Row
      title={rail.title}
      items={items}
      size={SPORT}
      memory={content}
      onFocus={() => onFocus()}
      renderItem={({ id, title, thumbnailImage }, tile) => {
        // A sport and its page have the same id, so this finds the sport being viewed. Its tile
        // gets the accent ground and no press handler, which keeps the page from being opened
        // again on top of itself.
        const isOpen = id === linkToPage;
        const open = () =>
          openPage(routeNames.SPORT_SCREEN, {
            categoryId: opener.categoryId,
            linkToPage: id,
            title,
          });
        return (
          <Tile {...tile} size={SPORT} label={title} onPress={isOpen ? undefined : open}>
            <View style={[styles.face, isOpen && styles.open]}>
              <Image
                source={getFullImagePath(thumbnailImage)}
                tintColor={colors.text}
                contentFit="contain"
                accessibilityLabel=""
                style={styles.icon}
              />
              <Text numberOfLines={1} style={styles.name}>
                {title}
              </Text>
            </View>
          </Tile>
        );
      }}
    />
  );
}

const styles = StyleSheet.create({
  face: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeHeight(12),
    paddingHorizontal: normalize(8),
    backgroundColor: COLORS.COLOR_1E2A44,
  },
  open: { backgroundColor: colors.accentGround },
  icon: { width: normalize(48), height: normalize(48) },
  name: {
    ...typography.label,
    textTransform: 'capitalize',
  },
});
