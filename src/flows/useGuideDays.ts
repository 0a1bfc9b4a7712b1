import { useEffect, useState } from 'react';
import { fetchChannelEPGDates } from '#/services/guide';
import { useRefresh } from '#/services/refresh';
import { dayOf, filterTimestampsFromToday } from '#/utils/dates';

/** The days that a channel's guide covers; at least today. */
export function useGuideDays(contentId: string, today: number) {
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
