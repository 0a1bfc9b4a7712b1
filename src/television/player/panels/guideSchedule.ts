import type { EpgChannel, EpgEvent } from '#/services/records/channel';
import { fillSlots, type Slot } from '#/utils/guide';
import type { TimeScale } from '#/utils/timeScale';

/** Returns the `focusId` of the programme that a channel had on air when the guide was opened. */
export const onAirId = (channelId = '') => `guide-${channelId}`;

/** Fills the gaps in the schedules of channels, and gives every slot a `focusId` for the arrow keys. */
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
    /** Returns the `focusId` of what a channel shows at a given time. */
    idAt(time: number, channel?: EpgChannel) {
      const slot = channel && slotsOf(channel).find((one) => time < one.end);
      return slot && idOf(channel, slot);
    },
    /**
     * True if the programme had ended when the guide was opened, so that it can't be chosen. A programme that ends
     * later isn't disabled, or it could lose the focus.
     */
    isOver: (slot: Slot) => slot.end <= openedAt,
  };
}

export type GuideSchedule = ReturnType<typeof createGuideSchedule>;
