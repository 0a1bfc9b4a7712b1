/*
 * Shows the title and, below it, one line of details with the age rating beside it. Everything
 * comes from the player context, and a detail that is absent leaves no gap.
 */
import { StyleSheet, Text, View } from 'react-native';
import { COLORS, normalize, typography } from '#/components';
import { episodeLabel } from '#/flows/title/episodeContext';
import { useText } from '#/localisation';
import { usePlayer } from '#/player/PlayerContext';
import { formatProgrammeTime } from '#/utils/dates';

export function TopSection() {
  const text = useText();
  const { metaData, channelName, currentPlayingEPGData: onAir } = usePlayer();
  const { title, episodeContext, genre, ageRating } = metaData;
  // Stays undefined when no programme is known, and is then filtered out below.
  const time = onAir && formatProgrammeTime(onAir.eventStartUtc, onAir.eventEndUtc, text);
  const series = episodeContext && episodeLabel(episodeContext);
  const language = onAir?.language && text(onAir.language);
  // The channel's name is listed only if there is a title, since it otherwise serves as the
  // heading and would appear twice. With a title, a time, no series and three genres, the line has
  // the channel, the time and the first two genres.
  const details = [title && channelName, time, series, ...genre.slice(0, 2), language];
  return (
    <View style={styles.bar}>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {title || channelName}
      </Text>
      <View style={styles.row}>
        <Text numberOfLines={1} style={styles.details}>
          {details.filter(Boolean).join('  |  ')}
        </Text>
        {!!ageRating && <Text style={[styles.details, styles.rating]}>{ageRating}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { gap: normalize(8) },
  title: typography.title,
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(18) },
  details: {
    ...typography.hint,
    color: COLORS.COLOR_FFFFFFE5,
  },
  rating: {
    paddingHorizontal: normalize(10),
    borderWidth: normalize(2),
    borderRadius: normalize(4),
    borderColor: COLORS.COLOR_FFFFFF80,
  },
});
