import type { EpgChannel, EpgEvent } from '#/services/readers/channel';
import { fillSlots, type Slot } from '#/utils/guide';
import type { TimeScale } from '#/utils/timeScale';

/** Returns the `focusId` of the programme that a channel had on air when the guide was opened. */
export const onAirId = (channelId = '') => `guide-${channelId}`;

/** Gaps in the guide become slots too, so that the arrow keys can move the focus to them. */
export function createGuideSchedule({ start, end }: TimeScale, openedAt: number) {
  const known = new WeakMap<EpgChannel, Slot<EpgEvent>[]>();

  function slotsOf(channel: EpgChannel) {
    const slots = known.get(channel) ?? fillSlots(channel.channelDay, start, end);
    known.set(channel, slots);
    return slots;
  }

  function idOf({ contentId }: EpgChannel, slot: Slot) {
    const wasOnAir = slot.start <= openedAt && openedAt < slot.end;
    return wasOnAir ? onAirId(contentId) : `${onAirId(contentId)}-${slot.start}`;
  }

  return {
    slotsOf,
    idOf,
    idAt(time: number, channel?: EpgChannel) {
      const slot = channel && slotsOf(channel).find((one) => time < one.end);
      return slot && idOf(channel, slot);
    },
    /** Programmes that end while the guide is open stay enabled: disabling the focused one would lose the focus. */
    isDisabled: (slot: Slot) => slot.end <= openedAt,
  };
}

export type GuideSchedule = ReturnType<typeof createGuideSchedule>;
