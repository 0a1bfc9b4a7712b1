import { useEffect, useState } from 'react';
import { useGuideDays } from '#/flows/useGuideDays';
import { useFetchedParts } from '#/services/fetching/fetchedParts';
import { useRefresh } from '#/services/fetching/refresh';
import { fetchChannelData } from '#/services/guide';
import type { EpgEvent } from '#/services/records/channel';
import { useNow } from '#/utils/clock';
import { dayOf } from '#/utils/dates';
import { leftAt, onAirAt } from '#/utils/guide';
import type { OpenedChannel } from './useChannel';

async function fetchChannelEPGListByDay(contentId: string, day: number) {
  const { channelDay } = await fetchChannelData({
    contentId,
    time: Math.max(day, Date.now()),
  });
  return channelDay;
}

/** The guide of a channel: what is on air, the programme and the day that the viewer looks at. */
export function useGuide({ channel, wanted }: OpenedChannel) {
  const { contentId, channelDay } = channel;
  const now = useNow();
  const today = dayOf(now);
  const days = useGuideDays(contentId, today);
  const [unfolded, setUnfolded] = useState(wanted?.eventId);
  const [chosenDay, setChosenDay] = useState(dayOf(Math.max(wanted?.eventStartUtc ?? now, now)));
  const day = Math.max(chosenDay, today);

  const { parts, failed, load } = useFetchedParts(
    (part: number) => fetchChannelEPGListByDay(contentId, part),
    // A channel that was found by a programme brings only that one.
    wanted || channelDay.length === 0 ? {} : { [today]: channelDay },
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: at the start, and for each new day
  useEffect(() => {
    for (const needed of new Set([today, day])) if (!parts[needed]) load(needed);
  }, [today]);
  useRefresh(() => load(today));

  const known = [...Object.values<EpgEvent[] | undefined>(parts), channelDay].flatMap(
    (programmes) => programmes ?? [],
  );
  return {
    now,
    onAir: onAirAt(now, known),
    /** The next programme, for times that the guide knows nothing about. */
    next: leftAt(now, parts[today] ?? [])[0],
    /** What is on air has been asked. */
    isTodaySettled: !!parts[today] || !!failed[today],
    /** Told about in the schedule. */
    unfolded,
    unfold: setUnfolded,
    days,
    day,
    chooseDay(next: number) {
      setChosenDay(next);
      load(next);
    },
    /** Of the day on show, without those that are over; missing until they are known. */
    programmes: parts[day] && leftAt(now, parts[day]),
    hasFailed: !!failed[day],
    reload: () => load(day),
  };
}

export type Guide = ReturnType<typeof useGuide>;
