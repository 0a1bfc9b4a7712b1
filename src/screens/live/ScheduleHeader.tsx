/*
 * Shows the schedule's title above one chip for each day in `guide.days`. The selection isn't
 * stored here: a tap passes the day to `onChoose`, and the marked chip follows `guide.day` at the
 * next render.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Chip, ChipRow, COLORS, FONTS, gridInset, normalize, normalizeFont } from '#/components';
import { useText } from '#/localisation';
import { formatEPGDatesEpoch } from '#/utils/dates';
import type { Guide } from './useGuide';

interface ScheduleHeaderProps {
  guide: Guide;
  onChoose: (day: number) => void;
}

/** The days of the guide. They stay in sight while their programmes scroll. */
export function ScheduleHeader({ guide, onChoose }: ScheduleHeaderProps) {
  const text = useText();
  return (
    <View style={styles.header}>
      <Text role="heading" style={styles.title}>
        {text('schedule')}
      </Text>
      <ChipRow>
        {guide.days.map((day) => {
          // One value drives both the look of the chip and its `aria-pressed`, so a screen reader
          // hears the same selection that is visible.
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
 * The header needs its own background, because the programmes pass behind it while they scroll.
 */
const styles = StyleSheet.create({
  header: {
    gap: normalize(10),
    paddingTop: normalize(14),
    paddingBottom: normalize(10),
    backgroundColor: COLORS.COLOR_000000,
  },
  title: {
    paddingHorizontal: gridInset,
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: normalizeFont(20),
  },
});
