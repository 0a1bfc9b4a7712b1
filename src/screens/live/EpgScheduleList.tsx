/*
 * Turns the state of the guide into the list of a day's programmes, or into a loader, a failure
 * notice or a short text. The guide owns the day, the unfolded id and the clock, and the list only
 * passes them on to the cards. It also gives `onPlaceWanted` to the card of the `wanted`
 * programme, whose offset the page needs for scrolling.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Loader, LoadFailure, normalize, typography } from '#/components';
import { useText } from '#/localisation';
import type { EpgEvent } from '#/services/readers/channel';
import { progressAt } from '#/utils/guide';
import { EpgScheduleCard } from './EpgScheduleCard';
import type { OpenedChannel } from './useChannel';
import type { Guide } from './useGuide';

interface EpgScheduleListProps {
  channel: OpenedChannel['channel'];
  guide: Guide;
  /** The programme that the page was opened for. */
  wanted?: EpgEvent;
  /** Called with the offset of the `wanted` programme in the list. */
  onPlaceWanted: (top: number) => void;
}

export function EpgScheduleList({ channel, guide, wanted, onPlaceWanted }: EpgScheduleListProps) {
  const text = useText();
  const { programmes, unfolded, unfold, now } = guide;
  // Missing programmes mean that nothing is loaded, an empty array that the day has none, so this
  // test has to precede the one for the length. A failure shows only when there are no programmes
  // to show.
  if (!programmes) {
    return guide.hasFailed ? (
      <LoadFailure onRetry={guide.reload} />
    ) : (
      <Loader overlay={false} style={styles.place} />
    );
  }
  if (programmes.length === 0) {
    return <Text style={[styles.place, styles.text]}>{text('no_information_available')}</Text>;
  }
  // The key joins the id and the start, so two showings with the same id stay apart. `unfold` and
  // `onPlaceWanted` are passed on without a wrapper, which lets the memoised cards skip renders.
  return (
    <View>
      {programmes.map((programme) => (
        <EpgScheduleCard
          key={`${programme.eventId} ${programme.eventStartUtc}`}
          programme={programme}
          picture={programme.boxCoverImage || channel.boxCoverImage}
          shownDay={guide.day}
          isUnfolded={programme.eventId === unfolded}
          progress={progressAt(now, programme)}
          onPress={unfold}
          onPlace={programme.eventId === wanted?.eventId ? onPlaceWanted : undefined}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { paddingVertical: normalize(48) },
  text: {
    ...typography.body,
    textAlign: 'center',
  },
});
