import { StyleSheet, Text, View } from 'react-native';
import { COLORS, FONTS, normalize, normalizeFont } from '#/components';
import type { PlayerContent } from '../types';

type TitleInfoProps = {
  metaData: PlayerContent;
  /** Of a live channel. */
  channelName?: string;
};

/** What plays: its title over its genres and age rating. */
export function TitleInfo({ metaData, channelName }: TitleInfoProps) {
  const { title, genre, ageRating } = metaData;
  return (
    <View style={styles.block}>
      {!!title && !!channelName && <Text style={styles.details}>{channelName}</Text>}
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {title || channelName}
      </Text>
      <View style={styles.row}>
        <Text numberOfLines={1} style={[styles.details, styles.genres]}>
          {genre.join(' | ')}
        </Text>
        {genre.length > 0 && !!ageRating && <View style={styles.line} />}
        {!!ageRating && (
          <Text numberOfLines={1} style={[styles.details, styles.rating]}>
            {ageRating}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flexShrink: 1, gap: normalize(3) },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(7) },
  title: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: normalizeFont(18),
  },
  details: {
    color: COLORS.COLOR_FFFFFFE5,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(14),
  },
  genres: { flexShrink: 1 },
  line: { width: 1, height: normalize(11), backgroundColor: COLORS.COLOR_FFFFFF80 },
  rating: {
    flexShrink: 0,
    paddingHorizontal: normalize(4),
    borderWidth: 1,
    borderRadius: normalize(3),
    borderColor: COLORS.COLOR_FFFFFF80,
  },
});
