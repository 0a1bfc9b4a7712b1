import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  COLORS,
  cardSizeOf,
  FONTS,
  Icon,
  normalize,
  normalizeFont,
  PlaceHolderImage,
} from '#/components';
import platformFlags from '#/platform/flags';
import type { RailItem } from '#/services/pages';

export type FavouriteItem = RailItem & { genre?: string[] };

const picture = cardSizeOf({}, normalize(platformFlags.isTab ? 200 : 120));

/** A favourite with what is known of it. */
export function FavouriteRow({ item, onPress }: { item: FavouriteItem; onPress: () => void }) {
  return (
    <Button aria-label={item.title} onPress={onPress} style={styles.row}>
      <View style={styles.frame}>
        <PlaceHolderImage source={{ uri: item.coverImage }} resizeMode="cover" style={picture} />
        {item.isPremium && (
          <View style={styles.crown}>
            <Icon name="Crown" filled size={normalize(14)} color={COLORS.COLOR_FFB400} />
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {item.title}
        </Text>
        <Text numberOfLines={1} style={styles.genres}>
          {item.genre?.join(', ')}
        </Text>
      </View>
      <Icon name="Play" filled size={normalize(18)} color={COLORS.COLOR_FFFFFFCC} />
    </Button>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(16),
    marginHorizontal: normalize(16),
    paddingVertical: normalize(14),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLORS.COLOR_FFFFFF1A,
  },
  frame: { borderRadius: normalize(6), overflow: 'hidden' },
  crown: { position: 'absolute', top: normalize(6), left: normalize(6) },
  texts: { flex: 1, gap: normalize(4) },
  title: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: normalizeFont(17),
  },
  genres: {
    color: COLORS.COLOR_FFFFFF99,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(15),
  },
});
