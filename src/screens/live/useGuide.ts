import { useEffect, useState } from 'react';
import { useGuideDays } from '#/flows/useGuideDays';
import { useFetchedParts } from '#/services/fetching/fetchedParts';
import { useRefresh } from '#/services/fetching/refresh';
import { fetchChannelData } from '#/services/guide';
import type { EpgEvent } from '#/services/readers/channel';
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
    // If the page was opened for a programme, `channelDay` only holds that programme, so the whole day is fetched.
    wanted || channelDay.length === 0 ? {} : { [today]: channelDay },
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: on mount, and when a new day begins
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
    /** The next programme, to show when the guide has a gap now. */
    next: leftAt(now, parts[today] ?? [])[0],
    isTodaySettled: !!parts[today] || !!failed[today],
    /** The id of the programme that the schedule shows expanded. */
    unfolded,
    unfold: setUnfolded,
    days,
    day,
    chooseDay(next: number) {
      setChosenDay(next);
      load(next);
    },
    /** The programmes of the chosen day that aren't over. Undefined while they load. */
    programmes: parts[day] && leftAt(now, parts[day]),
    hasFailed: !!failed[day],
    reload: () => load(day),
  };
}

export type Guide = ReturnType<typeof useGuide>;
