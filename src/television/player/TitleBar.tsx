/*
 * Shows the title in one line and below it a row with details and the age rating. Everything comes
 * from the player's `metaData`, and what is missing there is left out of the row.
 */
import { StyleSheet, Text, View } from 'react-native';
import { COLORS, FONTS, normalize } from '#/components';
import { usePlayer } from '#/player/PlayerContext';
import { textSizes } from '../parts/sizes';

/** What plays. */
export function TitleBar() {
  const { title, seriesPlace, genre, ageRating } = usePlayer().metaData;
  // With 'S1 E2' and the genres Drama, Crime and War this gives 'S1 E2  |  Drama  |  Crime'. Empty
  // parts are dropped before the join, so no separator stands alone. `genre` has to be a list,
  // even if an empty one.
  const details = [seriesPlace, ...genre.slice(0, 2)].filter(Boolean).join('  |  ');
  return (
    <View style={styles.bar}>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <View style={styles.row}>
        {!!details && (
          <Text numberOfLines={1} style={styles.details}>
            {details}
          </Text>
        )}
        {!!ageRating && <Text style={[styles.details, styles.rating]}>{ageRating}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { gap: normalize(8) },
  title: { color: COLORS.COLOR_FFFFFF, fontFamily: FONTS.ROBOTO_BOLD, fontSize: textSizes.title },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(18) },
  details: {
    color: COLORS.COLOR_FFFFFFE5,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: textSizes.small,
  },
  rating: {
    paddingHorizontal: normalize(10),
    borderWidth: normalize(2),
    borderRadius: normalize(4),
    borderColor: COLORS.COLOR_FFFFFF80,
  },
});
