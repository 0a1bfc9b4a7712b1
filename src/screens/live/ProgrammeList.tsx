/*
 * Renders the programmes of the guide's chosen day as a column of rows. It keeps no state: what it
 * shows follows from `guide`, and taps go to `onChoose`. A missing list becomes a loader or a
 * retry, and an empty one a message.
 */
import { StyleSheet, Text, View } from 'react-native';
import { COLORS, FONTS, Loader, LoadFailure, normalize, normalizeFont } from '#/components';
import { useText } from '#/localisation';
import type { EpgEvent } from '#/store/records';
import { progressAt } from '#/utils/guide';
import { ProgrammeRow } from './ProgrammeRow';
import type { OpenedChannel } from './useChannel';
import type { Guide } from './useGuide';

interface ProgrammeListProps {
  channel: OpenedChannel['channel'];
  guide: Guide;
  onChoose: (programme: EpgEvent) => void;
}

/** What the channel shows on the chosen day; today from now on. */
export function ProgrammeList({ channel, guide, onChoose }: ProgrammeListProps) {
  const text = useText();
  const { programmes, shown, now } = guide;
  // `hasFailed` is read only while there is no list, so a day that already has programmes keeps
  // its rows even if the flag is set.
  if (!programmes) {
    return guide.hasFailed ? (
      <LoadFailure onRetry={guide.reload} />
    ) : (
      <Loader overlay={false} style={styles.place} />
    );
  }
  // The guide leaves out programmes that are over, so a day that did have programmes can also end
  // up here.
  if (programmes.length === 0) {
    return <Text style={[styles.place, styles.text]}>{text('no_information_available')}</Text>;
  }
  return (
    <View>
      {programmes.map((programme) => (
        <ProgrammeRow
          key={`${programme.eventId} ${programme.eventStartUtc}`}
          programme={programme}
          picture={programme.boxCoverImage || channel.boxCoverImage}
          day={guide.day}
          isShown={programme.eventId === shown?.eventId}
          progress={progressAt(now, programme)}
          onPress={onChoose}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { paddingVertical: normalize(48) },
  text: {
    color: COLORS.COLOR_FFFFFFCC,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(16),
    textAlign: 'center',
  },
});
