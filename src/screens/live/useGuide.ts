import { useFocusEffect } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useEffect, useRef, useState } from 'react';
import { fetchChannelData, fetchChannelEPGDates } from '#/services/guide';
import type { EpgEvent } from '#/store/records';
import { useNow } from '#/utils/clock';
import { filterTimestampsFromToday, isActiveEpg } from '#/utils/dates';
import type { OpenedChannel } from './useChannel';

const REFRESH_MILLISECONDS = 180_000;

/** Days are named by their local midnight. */
const dayOf = (time: number) => dayjs(time).startOf('day').valueOf();

/** Guides change during the day, and connections come back: asks again while the page is in front. */
function useRefresh(refresh: () => void) {
  const newest = useRef(refresh);
  newest.current = refresh;
  useFocusEffect(
    useCallback(() => {
      const timer = setInterval(() => newest.current(), REFRESH_MILLISECONDS);
      return () => clearInterval(timer);
    }, []),
  );
}

/** The days that a channel's guide covers; at least today. */
function useDays(contentId: string, today: number) {
  const [days, setDays] = useState<number[]>();
  const load = () =>
    fetchChannelEPGDates(contentId).then(
      (times) => setDays([...new Set(times.map(dayOf))]),
      () => {},
    );
  // biome-ignore lint/correctness/useExhaustiveDependencies: at midnight there is a new one
  useEffect(() => void load(), [contentId, today]);
  useRefresh(() => days ?? load());
  const left = filterTimestampsFromToday(days ?? []);
  return left.length > 0 ? left : [today];
}

/** The programmes of the days that were asked for. What is known stays when a later call fails. */
function useProgrammes(contentId: string, known: Record<number, EpgEvent[]>) {
  const [programmes, setProgrammes] = useState(known);
  const [failed, setFailed] = useState<Record<number, boolean>>({});

  async function load(day: number) {
    const mark = (hasFailed: boolean) => setFailed((others) => ({ ...others, [day]: hasFailed }));
    mark(false);
    try {
      const time = Math.max(day, Date.now());
      const { channelDay = [] } = await fetchChannelData({ contentId, time });
      setProgrammes((others) => ({ ...others, [day]: channelDay }));
    } catch {
      mark(true);
    }
  }
  return { programmes, failed, load };
}

/** The guide of a channel: what is on air, the programme and the day that the viewer looks at. */
export function useGuide({ channel, wanted }: OpenedChannel) {
  const { contentId, channelDay = [] } = channel;
  const now = useNow();
  const today = dayOf(now);
  const days = useDays(contentId, today);
  const [chosen, choose] = useState(wanted);
  const [chosenDay, setChosenDay] = useState(dayOf(wanted?.eventStartUtc ?? now));
  const day = Math.max(chosenDay, today);

  const { programmes, failed, load } = useProgrammes(
    contentId,
    // A channel that was found by a programme brings only that one.
    wanted || channelDay.length === 0 ? {} : { [today]: channelDay },
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: at the start, and for each new day
  useEffect(() => {
    for (const needed of new Set([today, day])) if (!programmes[needed]) load(needed);
  }, [today]);
  useRefresh(() => load(today));

  const onAir = [...Object.values(programmes).flat(), ...channelDay].find(
    ({ eventStartUtc, eventEndUtc }) => isActiveEpg(eventStartUtc, eventEndUtc, now),
  );
  return {
    now,
    onAir,
    /** The viewer's choice for as long as it isn't over, else what is on air. */
    shown: chosen && chosen.eventEndUtc > now ? chosen : onAir,
    choose,
    days,
    day,
    chooseDay(next: number) {
      setChosenDay(next);
      load(next);
    },
    /** Of the day on show, without those that are over; missing until they are known. */
    programmes: programmes[day]?.filter(({ eventEndUtc }) => eventEndUtc > now),
    hasFailed: !!failed[day],
    reload: () => load(day),
  };
}

export type Guide = ReturnType<typeof useGuide>;
