import { useCallback, useMemo, useRef, useState } from 'react';
import { dayOf } from '#/utils/dates';
import { hourAt, placeOf, type TimeScale } from '#/utils/timeScale';

const timeOfDay = (time: number) => time - dayOf(time);

/** The hour at the left edge of the grid. Whoever looks at the evening sees the next day's evening, too. */
export function useShownHour(scale: TimeScale) {
  const newest = useRef(scale);
  newest.current = scale;
  const [clock, setClock] = useState(timeOfDay(scale.start));
  const hour = Math.max(scale.start, dayOf(scale.start) + clock);
  return {
    hour,
    /** Where a day begins to be looked at; the viewer moves on from there. */
    // biome-ignore lint/correctness/useExhaustiveDependencies: for each day
    contentOffset: useMemo(() => ({ x: placeOf(scale, hour), y: 0 }), [scale]),
    follow: useCallback((place: number) => setClock(timeOfDay(hourAt(newest.current, place))), []),
  };
}
