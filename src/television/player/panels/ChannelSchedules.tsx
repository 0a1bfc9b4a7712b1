import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { COLORS, colors, FocusableButton, normalize, normalizeHeight } from '#/components';
import { useText } from '#/localisation';
import type { EpgChannel, EpgEvent } from '#/services/readers/channel';
import { useNow } from '#/utils/clock';
import { placeOf, type TimeScale } from '#/utils/timeScale';
import type { GuideSchedule } from './guideSchedule';
import { ProgrammeWords } from './ProgrammeWords';

export const ROW_HEIGHT = normalizeHeight(104);
const GAP = normalize(6);
/** Programmes are rendered up to this many hours outside the visible part of the guide. */
const REACH = 3;

interface ChannelSchedulesProps {
  channel: EpgChannel;
  above?: EpgChannel;
  below?: EpgChannel;
  row: number;
  schedule: GuideSchedule;
  scale: TimeScale;
  /** In epoch milliseconds. Up and Down move the focus to the programme that the next channel shows at that moment. */
  time: number;
  /** `seenFrom` and `seenTo` are the edges of the guide's visible part, as horizontal offsets in pixels. */
  seenFrom: number;
  seenTo: number;
  /** This channel is playing now. */
  isActive: boolean;
  onFocus: (row: number, start: number) => void;
  onOpen: (channel: EpgChannel, programme?: EpgEvent) => void;
}

/** A press opens the channel, even where the guide has no programme. */
export const ChannelSchedules = memo(function ChannelSchedules({
  channel,
  above,
  below,
  row,
  schedule,
  scale,
  time,
  seenFrom,
  seenTo,
  isActive,
  onFocus,
  onOpen,
}: ChannelSchedulesProps) {
  const text = useText();
  const now = useNow();
  const reach = REACH * scale.hourWidth;
  return schedule.slotsOf(channel).map((slot) => {
    const { start, end, programme } = slot;
    const left = placeOf(scale, start);
    const width = placeOf(scale, end) - left - GAP;
    if (left + width < seenFrom - reach || left > seenTo + reach) return null;
    const isOnAir = start <= now && now < end;
    const title = programme?.title ?? text('no_program_details');
    // If `time` is outside of this programme, Up and Down use its start, or the current time if it has already begun.
    const timeHere = start <= time && time < end ? time : Math.max(start, now);
    return (
      <FocusableButton
        key={start}
        focusId={schedule.idOf(channel, slot)}
        next={{ up: schedule.idAt(timeHere, above), down: schedule.idAt(timeHere, below) }}
        disabled={schedule.isDisabled(slot)}
        aria-label={`${channel.title}: ${title}`}
        onFocus={() => onFocus(row, start)}
        onPress={() => onOpen(channel, programme)}
        style={[
          styles.programme,
          { top: row * ROW_HEIGHT, left, width },
          isOnAir && styles.onAir,
          isOnAir && isActive && styles.active,
        ]}
        focusStyle={({ focused }) => focused && styles.focused}
      >
        {({ focused }) => (
          <ProgrammeWords
            title={title}
            programme={programme}
            isFocused={focused}
            width={width}
            seenFrom={seenFrom - left}
            seenTo={seenTo - left}
          />
        )}
      </FocusableButton>
    );
  });
});

const styles = StyleSheet.create({
  programme: {
    position: 'absolute',
    height: ROW_HEIGHT - GAP,
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: normalize(3),
    borderRadius: normalize(8),
    borderColor: colors.transparent,
    backgroundColor: colors.surface,
  },
  onAir: { backgroundColor: COLORS.COLOR_FFFFFF4D },
  active: { borderColor: COLORS.COLOR_FFFFFF99 },
  focused: {
    zIndex: 1,
    overflow: 'visible',
    borderColor: colors.light,
    backgroundColor: colors.highlight,
  },
});
