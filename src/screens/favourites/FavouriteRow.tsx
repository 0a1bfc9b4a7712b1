/*
 * Draws one favourite as a pressable row with its picture, title and genres. What a press does is
 * left to the caller through `onPress`.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  cardSizeOf,
  colors,
  Icon,
  normalize,
  PlaceHolderImage,
  typography,
} from '#/components';
import platformFlags from '#/platform/flags';
import type { RailItem } from '#/services/readers/railItem';

/**
 * Worked out once when the module loads and shared by all the rows, so it doesn't follow later
 * changes of the window.
 */
const picture = cardSizeOf({}, normalize(platformFlags.isTab ? 200 : 120));

export function FavouriteRow({ item, onPress }: { item: RailItem; onPress: () => void }) {
  // The crown comes after the picture inside the frame, so it is drawn on top of it. An item
  // without `genre` leaves the second text empty.
  return (
    <Button aria-label={item.title} onPress={onPress} style={styles.row}>
      <View style={styles.frame}>
        <PlaceHolderImage source={{ uri: item.coverImage }} resizeMode="cover" style={picture} />
        {item.isPremium && (
          <View style={styles.crown}>
            <Icon name="Crown" filled size={normalize(14)} color={colors.warning} />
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
      <Icon name="Play" filled size={normalize(18)} color={colors.textSoft} />
    </Button>
  );
}

/**
 * `texts` takes the width that the picture and the play icon leave. This keeps the icon at the
 * right edge and makes a long title end on its single line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(16),
    marginHorizontal: normalize(16),
    paddingVertical: normalize(14),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  frame: { borderRadius: normalize(6), overflow: 'hidden' },
  crown: { position: 'absolute', top: normalize(6), left: normalize(6) },
  texts: { flex: 1, gap: normalize(4) },
  title: typography.strong,
  genres: typography.hint,
});
