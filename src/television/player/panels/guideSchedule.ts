import type { EpgChannel, EpgEvent } from '#/services/records/channel';
import { fillSlots, type Slot } from '#/utils/guide';
import type { TimeScale } from '#/utils/timeScale';

/** The `focusId` of what a channel had on air as the guide was opened. */
export const onAirId = (channelId = '') => `guide-${channelId}`;

/** What fills the rows of the guide, with the names by which the arrow keys find it. */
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
    /** Names what a channel shows at a time. */
    idAt(time: number, channel?: EpgChannel) {
      const slot = channel && slotsOf(channel).find((one) => time < one.end);
      return slot && idOf(channel, slot);
    },
    /** It can't be chosen. What ends later keeps the focus that it may have. */
    isOver: (slot: Slot) => slot.end <= openedAt,
  };
}

export type GuideSchedule = ReturnType<typeof createGuideSchedule>;
