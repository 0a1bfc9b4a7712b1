import { useEffect, useState } from 'react';
import { useRefresh } from '#/services/fetching/refresh';
import { fetchChannelEPGDates } from '#/services/guide';
import { dayOf, filterTimestampsFromToday } from '#/utils/dates';

/** Returns only today until the days have been fetched. */
export function useGuideDays(contentId: string, today: number) {
  const [days, setDays] = useState<number[]>();
  const load = () =>
    fetchChannelEPGDates(contentId).then(
      (times) => setDays([...new Set(times.map(dayOf))]),
      () => {},
    );
  // biome-ignore lint/correctness/useExhaustiveDependencies: `today` changes at midnight, when the guide gets a new day
  useEffect(() => void load(), [contentId, today]);
  useRefresh(() => days ?? load());
  const left = filterTimestampsFromToday(days ?? []);
  return left.length > 0 ? left : [today];
}
