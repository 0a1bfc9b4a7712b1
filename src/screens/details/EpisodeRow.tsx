/*
 * Draws one episode as a button with its picture, number, length, title and description. The page
 * of a title and the page with all episodes of a series both use it, and the latter leaves out the
 * description to show it below the row. On tablets the description is beside the picture, on
 * phones below it at full width.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  cardSizeOf,
  colors,
  gridInset,
  Icon,
  normalize,
  PlaceHolderImage,
  ProgressBar,
  textSizes,
  typography,
} from '#/components';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import type { Episode } from '#/services/readers/title';
import { toHHMMSS } from '#/utils/duration';

interface EpisodeRowProps {
  episode: Episode;
  /** Percentage watched. */
  progress?: number;
  /** The page was opened for this episode, so its row is highlighted. */
  isWanted?: boolean;
  /**
   * Receives the same object as the `episode` prop. A caller that passes a reduced copy has to
   * hand on the full episode itself.
   */
  onPress: (episode: Episode) => void;
}

export function EpisodeRow({ episode, progress = 0, isWanted = false, onPress }: EpisodeRowProps) {
  const text = useText();
  const { title, description, timespan = 0 } = episode;
  const number = `${text('episode')} ${episode.episodeNumber}`;
  const length = toHHMMSS(timespan);
  // The `!!` turns an empty description into `false`. React Native can't render a bare string,
  // even an empty one, outside a `Text`.
  const summary = !!description && (
    <Text numberOfLines={3} style={styles.text}>
      {description}
    </Text>
  );
  // Screen readers get one label for the whole row, such as "Episode 8: Ebb", and the length and
  // description as a hint, such as "48min". Missing parts are dropped along with their separators.
  return (
    <Button
      aria-label={[number, title].filter(Boolean).join(': ')}
      accessibilityHint={[length, description].filter(Boolean).join('. ')}
      onPress={() => onPress(episode)}
      style={[styles.episode, isWanted && styles.wanted]}
    >
      <View style={styles.row}>
        <View style={styles.picture}>
          <PlaceHolderImage
            source={{ uri: episode.coverImage }}
            resizeMode="cover"
            style={pictureSize}
          />
          {episode.isPremium && (
            <View style={styles.crown}>
              <Icon name="Crown" filled size={normalize(14)} color={colors.warning} />
            </View>
          )}
          {progress > 0 && <ProgressBar progress={progress} />}
        </View>
        <View style={styles.words}>
          <Text style={styles.text}>{[number, length].filter(Boolean).join(' · ')}</Text>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          {platformFlags.isTab && summary}
        </View>
      </View>
      {!platformFlags.isTab && summary}
    </Button>
  );
}

const pictureSize = cardSizeOf({}, normalize(platformFlags.isTab ? 200 : 136));

const styles = StyleSheet.create({
  episode: { gap: normalize(8), paddingVertical: normalize(10), paddingHorizontal: gridInset },
  wanted: { backgroundColor: colors.surface },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(12) },
  picture: { borderRadius: normalize(8), overflow: 'hidden' },
  crown: { position: 'absolute', top: normalize(6), right: normalize(6) },
  words: { flex: 1, gap: normalize(4) },
  text: {
    ...typography.hint,
    lineHeight: textSizes.small * 1.5,
  },
  title: typography.label,
});

/**
 * Lets the search bar and the texts around the episode list match the rows.
 */
export const episodeText = styles.text;
