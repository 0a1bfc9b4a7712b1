/*
 * Shows the schedule's title, a button to the TV guide and one chip for each day of the guide. The
 * button opens the guide page with this channel and the day that is selected here. A tap on a chip
 * only reports the day through `onChoose`; the marked chip changes when `guide` arrives with
 * another `day`.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  Chip,
  ChipRow,
  colors,
  gridInset,
  Icon,
  normalize,
  touchArea,
  typography,
} from '#/components';
import { useText } from '#/localisation';
import { openPage } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { formatEPGDatesEpoch } from '#/utils/dates';
import type { Guide } from './useGuide';

interface ScheduleDateListProps {
  channelId: string;
  guide: Guide;
  onChoose: (day: number) => void;
}

/** A sticky header: the programmes scroll under it. */
export function ScheduleDateList({ channelId, guide, onChoose }: ScheduleDateListProps) {
  const text = useText();
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {text('schedule')}
        </Text>
        <Button
          onPress={() =>
            openPage(routeNames.PROGRAM_GUIDE_FROM_LIVE, {
              selectedChannelId: channelId,
              day: guide.day,
            })
          }
          style={styles.all}
        >
          <Icon name="Television" size={normalize(20)} />
          <Text style={styles.link}>{text('tv_guide')}</Text>
        </Button>
      </View>
      <ChipRow>
        {guide.days.map((day) => {
          // Both are timestamps of a day's start, so plain equality finds the chip. `guide.day` is
          // never before today: if yesterday was selected at midnight, the chip of the new day is
          // marked without a tap.
          const isSelected = day === guide.day;
          return (
            <Chip
              key={day}
              title={formatEPGDatesEpoch(day, text)}
              aria-pressed={isSelected}
              selected={isSelected}
              onPress={() => onChoose(day)}
            />
          );
        })}
      </ChipRow>
    </View>
  );
}

/**
 * Without the background, programmes that scroll under the header would show through between the
 * title and the chips.
 */
const styles = StyleSheet.create({
  header: {
    gap: normalize(10),
    paddingTop: normalize(14),
    paddingBottom: normalize(10),
    backgroundColor: colors.background,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: gridInset,
  },
  all: { ...touchArea, flexDirection: 'row', alignItems: 'center', gap: normalize(6) },
  link: typography.label,
  title: typography.heading,
});
