/*
 * Shows a title with a line of context above it, and the genres and age rating below. The small
 * vertical line appears only between the two, so neither a missing rating nor an empty genre list
 * leaves it standing alone.
 */
import { StyleSheet, Text, View } from 'react-native';
import { COLORS, FONTS, typography } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { episodeLabel } from '#/flows/title/episodeContext';
import { useText } from '#/localisation';
import { playerTextSizes, scaled } from '../scaled';
import type { PlayerContent } from '../types';

type TitleInfoProps = {
  metaData: PlayerContent;
  /**
   * Stands above the title of the programme, or replaces it as the heading if the title is empty.
   */
  channelName?: string;
};

export function TitleInfo({ metaData, channelName }: TitleInfoProps) {
  const text = useText();
  const { title, episodeContext, genre, ageRating, contentType, about } = metaData;
  // The trailer of a film has the same name as the film, so the word "trailer" is added.
  const isTrailerOfFilm =
    contentType === V3_CONTENT_TYPE.TRAILER && about?.contentType === V3_CONTENT_TYPE.MOVIE;
  const origin = channelName || (episodeContext && episodeLabel(episodeContext));
  // Without a title there is no line above, because the channel name is then the heading and would
  // appear twice. With the title 'News' and the channel 'One', 'One' stands above 'News'.
  const above = title && (isTrailerOfFilm ? text('trailer') : origin);
  return (
    <View style={styles.block}>
      {!!above && (
        <Text numberOfLines={1} style={styles.details}>
          {above}
        </Text>
      )}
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

/**
 * In a narrow row the genres shrink and are cut off, while the rating keeps its full width.
 */
const styles = StyleSheet.create({
  block: { flexShrink: 1, gap: scaled(3) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaled(7) },
  title: {
    ...typography.heading,
    fontSize: playerTextSizes.regular,
  },
  details: {
    color: COLORS.COLOR_FFFFFFE5,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: playerTextSizes.small,
  },
  genres: { flexShrink: 1 },
  line: { width: 1, height: scaled(11), backgroundColor: COLORS.COLOR_FFFFFF80 },
  rating: {
    flexShrink: 0,
    paddingHorizontal: scaled(4),
    borderWidth: 1,
    borderRadius: scaled(3),
    borderColor: COLORS.COLOR_FFFFFF80,
  },
});
