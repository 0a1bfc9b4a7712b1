/*
 * Draws one programme of the schedule as a pressable row with a picture, a title and the time, and
 * adds the details below when unfolded. The card has no state of its own: the list decides what is
 * unfolded, and a press only reports which id should be unfolded next. Whether the programme is on
 * air is read from `progress`, which brings the badge and the bar when present. An unfolded card
 * without it is labelled as coming up.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  cardSizeOf,
  colors,
  FONTS,
  gridInset,
  normalize,
  PlaceHolderImage,
  ProgressBar,
  textSizes,
  typography,
} from '#/components';
import { MoreInfo } from '#/components/titlePage';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import type { EpgEvent } from '#/services/readers/channel';
import { formatProgrammeTime } from '#/utils/dates';

interface EpgScheduleCardProps {
  programme: EpgEvent;
  picture?: string;
  /**
   * The day that the list shows. It is handed to `formatProgrammeTime` together with the start and
   * the end.
   */
  shownDay: number;
  /** Also shows the description and the cast. */
  isUnfolded: boolean;
  /** Percentage of the programme that is over. Missing unless it is on air. */
  progress?: number;
  /** Called with the id of the programme to expand, or undefined to collapse this one. */
  onPress: (eventId?: string) => void;
  /**
   * Gets the card's offset within the list after each layout change, so also when an unfolded card
   * above pushes this one down.
   */
  onPlace?: (top: number) => void;
}

/**
 * `memo` skips cards whose props are unchanged. When the guide's `now` moves on, a card needs a
 * new render only if its `progress` changes. This works as long as the list passes the same
 * functions each time: an inline arrow for `onPress` would redraw all the cards.
 */
export const EpgScheduleCard = memo(function EpgScheduleCard({
  programme,
  picture,
  shownDay,
  isUnfolded,
  progress,
  onPress,
  onPlace,
}: EpgScheduleCardProps) {
  const text = useText();
  const { eventId, title, description, actor, director, eventStartUtc, eventEndUtc } = programme;
  // `progress` is compared with undefined because 0 is a valid value at the start of a programme:
  // a plain truth test would hide the badge and leave a bare 0 in a View, which React Native can't
  // render outside a Text. `||` for the title also replaces an empty string. The details stand
  // outside the Button, so a press on them doesn't fold the card.
  return (
    <View
      onLayout={({ nativeEvent }) => onPlace?.(nativeEvent.layout.y)}
      style={isUnfolded && styles.unfolded}
    >
      <Button
        aria-expanded={isUnfolded}
        onPress={() => onPress(isUnfolded ? undefined : eventId)}
        style={styles.row}
      >
        <View style={styles.picture}>
          <PlaceHolderImage source={{ uri: picture }} resizeMode="cover" style={pictureSize} />
          {progress !== undefined && (
            <>
              <View style={styles.badge}>
                <View style={styles.dot} />
                <Text style={styles.live}>{text('live')}</Text>
              </View>
              <ProgressBar progress={progress} color={colors.accent} />
            </>
          )}
        </View>
        <View style={styles.words}>
          {isUnfolded && progress === undefined && (
            <Text style={styles.later}>{text('coming_up').toUpperCase()}</Text>
          )}
          <Text numberOfLines={2} style={styles.title}>
            {title || text('no_information_available')}
          </Text>
          <Text style={styles.time}>
            {formatProgrammeTime(eventStartUtc, eventEndUtc, text, shownDay)}
          </Text>
        </View>
      </Button>
      {isUnfolded && (
        <View style={styles.more}>
          <MoreInfo contentData={{ description, actor, director }} />
        </View>
      )}
    </View>
  );
});

/**
 * Computed once, as it is the same for every card. It may stand below the component, which reads
 * it only when it renders, after the whole module has run.
 */
const pictureSize = cardSizeOf({}, normalize(platformFlags.isTab ? 168 : 120));

/**
 * `picture` clips its content, so the badge in the corner and the progress bar follow the rounded
 * edge. `flex: 1` on `words` gives the text the width that the picture leaves, so that long titles
 * wrap.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    paddingVertical: normalize(8),
    paddingHorizontal: gridInset,
  },
  unfolded: { backgroundColor: colors.surface },
  more: { paddingHorizontal: gridInset, paddingBottom: normalize(14) },
  picture: { borderRadius: normalize(6), overflow: 'hidden' },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(4),
    paddingVertical: normalize(2),
    paddingHorizontal: normalize(6),
    borderBottomLeftRadius: normalize(6),
    backgroundColor: colors.dangerGround,
  },
  dot: {
    width: normalize(6),
    height: normalize(6),
    borderRadius: normalize(3),
    backgroundColor: colors.light,
  },
  live: {
    ...typography.strong,
    fontSize: textSizes.tiny,
  },
  words: { flex: 1, gap: normalize(4) },
  later: {
    color: colors.textSoft,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.tiny,
    letterSpacing: 2,
  },
  title: typography.label,
  time: typography.hint,
});
