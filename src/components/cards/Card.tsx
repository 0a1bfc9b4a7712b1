import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ORIENTATIONS } from '#/constants/rails';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import type { RailItem } from '#/services/readers/railItem';
import { useNow } from '#/utils/clock';
import { formatProgrammeTime } from '#/utils/dates';
import { progressAt } from '#/utils/guide';
import { unbroken } from '#/utils/text';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import { PlaceHolderImage } from '../pictures/PlaceHolderImage';
import { normalize } from '../theme/scaling';
import { COLORS, colors, textSizes, typography } from '../theme/themeTokens';
import { type CardSize, cardSizeOf } from './cardSize';
import { type CallbackData, type CardRail, railParser } from './railParser';

type CardProps = {
  rail: CardRail;
  item: RailItem;
  /** Pass a stable function (`useCallback`), or every card of the rail renders again. */
  onPress: (card: CallbackData) => void;
  /** Overrides the usual card size of the rail. Pass a stable object, or every card of the rail renders again. */
  size?: CardSize;
  /** Percentage watched. Overrides `item.progress`. */
  progress?: number;
};

export const Card = memo(function Card({
  rail,
  item,
  onPress,
  size = cardSizeOf(rail),
  progress,
}: CardProps) {
  const { cardData, callbackData } = railParser(rail, item);
  const { title, channel, contentImageUri, epgInfo, episode, isContinueWatchingRail } = cardData;
  const watched = progress ?? cardData.progress;
  const hasStrip = isContinueWatchingRail || !!episode;
  const isRound = rail.orientation === ORIENTATIONS.CIRCULAR;
  return (
    <Button
      // Screen readers read the texts on the card of a programme, so it needs no label. Other cards get one, because
      // their title may only be visible in the picture.
      aria-label={epgInfo ? undefined : title}
      accessibilityHint={episode}
      disabled={!item.id}
      onPress={() => onPress(callbackData)}
      style={[styles.card, size, isRound && { ...styles.round, borderRadius: size.width / 2 }]}
    >
      <PlaceHolderImage
        source={{ uri: contentImageUri }}
        resizeMode="cover"
        title={hasStrip || epgInfo ? undefined : title}
        aria-label={epgInfo && channel}
        style={size}
      />
      {hasStrip && (
        <View style={styles.strip}>
          <Text numberOfLines={1} style={[styles.title, styles.stripTitle]}>
            {title}
          </Text>
          {!!episode && <Text style={styles.detail}>{unbroken(episode)}</Text>}
          {isContinueWatchingRail && <Icon name="Play" filled size={normalize(14)} />}
        </View>
      )}
      {epgInfo && <EpgOverlay title={title} start={epgInfo.startTime} end={epgInfo.endTime} />}
      {(watched > 0 || isContinueWatchingRail) && <ProgressBar progress={watched} />}
    </Button>
  );
});

function EpgOverlay({ title, start, end }: { title?: string; start: number; end: number }) {
  const text = useText();
  const progress = progressAt(useNow(), { eventStartUtc: start, eventEndUtc: end });
  return (
    <>
      <LinearGradient
        colors={[COLORS.COLOR_00112200, COLORS.COLOR_001122E6]}
        // Darkens only the lower part of the picture, behind the texts, so that the channel's logo stays visible.
        locations={[0.2, 0.5]}
        style={styles.programme}
      >
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.detail}>
          {formatProgrammeTime(start, end, text)}
        </Text>
      </LinearGradient>
      {progress !== undefined && <ProgressBar progress={progress} color={colors.accent} />}
    </>
  );
}

/** `progress` is a percentage: how much of a film or episode was watched, or how much of a programme is over. */
export function ProgressBar({ progress, color }: { progress: number; color?: string }) {
  const width = `${Math.min(Math.max(progress, 0), 100)}%` as const;
  return (
    <View style={styles.track}>
      <View style={[styles.bar, { width }, !!color && { backgroundColor: color }]} />
    </View>
  );
}

const barHeight = normalize(platformFlags.isTab ? 5 : 4);

const styles = StyleSheet.create({
  card: { borderRadius: normalize(8), overflow: 'hidden' },
  round: { backgroundColor: colors.light },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(6),
    paddingHorizontal: normalize(8),
    paddingTop: normalize(6),
    paddingBottom: barHeight + normalize(6),
    backgroundColor: COLORS.COLOR_13191ECC,
  },
  title: {
    ...typography.label,
    flexShrink: 1,
    fontSize: textSizes.small,
  },
  stripTitle: { flexGrow: 1 },
  programme: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: normalize(2),
    padding: normalize(8),
    paddingBottom: barHeight + normalize(6),
    paddingTop: normalize(32),
  },
  detail: {
    ...typography.body,
    fontSize: textSizes.tiny,
  },
  track: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: barHeight,
    backgroundColor: COLORS.COLOR_FFFFFF66,
  },
  bar: { height: barHeight, backgroundColor: COLORS.COLOR_FF0000 },
});
