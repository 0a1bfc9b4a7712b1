import { useCallback, useMemo, useRef, useState } from 'react';
import { dayOf } from '#/utils/dates';
import { hourAt, placeOf, type TimeScale } from '#/utils/timeScale';

/** How long the grid takes to move by an hour. */
const MOVE_MILLISECONDS = 500;

const timeOfDay = (time: number) => time - dayOf(time);

/** The hour at the left edge of the grid. Whoever looks at the evening sees the next day's evening, too. */
export function useShownHour(scale: TimeScale) {
  const newest = useRef(scale);
  newest.current = scale;
  const [clock, setClock] = useState(timeOfDay(scale.start));
  const hour = Math.max(scale.start, dayOf(scale.start) + clock);
  const aim = useRef({ hour, until: 0 });
  return {
    hour,
    /** Where another hour lies. Who presses again while the grid moves goes on from where it is going. */
    placeBeside(steps: number) {
      const from = Date.now() < aim.current.until ? aim.current.hour : hour;
      const next = hourAt(scale, placeOf(scale, from) + steps * scale.hourWidth);
      aim.current = { hour: next, until: Date.now() + MOVE_MILLISECONDS };
      return placeOf(scale, next);
    },
    /** Where a day begins to be looked at; the viewer moves on from there. */
    // biome-ignore lint/correctness/useExhaustiveDependencies: for each day
    contentOffset: useMemo(() => ({ x: placeOf(scale, hour), y: 0 }), [scale]),
    follow: useCallback((place: number) => setClock(timeOfDay(hourAt(newest.current, place))), []),
  };
}
