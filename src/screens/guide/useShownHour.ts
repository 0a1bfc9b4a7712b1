import { useCallback, useMemo, useRef, useState } from 'react';
import { dayOf } from '#/utils/dates';
import { hourAt, placeOf, type TimeScale } from '#/utils/timeScale';

const SCROLL_ANIMATION_MILLISECONDS = 500;

const timeOfDay = (time: number) => time - dayOf(time);

/** Keeps the hour at the left edge of the grid as a time of day, so that another day opens at the same hour. */
export function useShownHour(scale: TimeScale) {
  const newest = useRef(scale);
  newest.current = scale;
  const [clock, setClock] = useState(timeOfDay(scale.start));
  const hour = Math.max(scale.start, dayOf(scale.start) + clock);
  const aim = useRef({ hour, until: 0 });
  return {
    hour,
    /** Returns the scroll offset `steps` hours away. Quick calls add up, even while the scroll animation still runs. */
    offsetBeside(steps: number) {
      const from = Date.now() < aim.current.until ? aim.current.hour : hour;
      const next = hourAt(scale, placeOf(scale, from) + steps * scale.hourWidth);
      aim.current = { hour: next, until: Date.now() + SCROLL_ANIMATION_MILLISECONDS };
      return placeOf(scale, next);
    },
    // biome-ignore lint/correctness/useExhaustiveDependencies: another day sets it, scrolling doesn't
    contentOffset: useMemo(() => ({ x: placeOf(scale, hour), y: 0 }), [scale]),
    follow: useCallback((place: number) => setClock(timeOfDay(hourAt(newest.current, place))), []),
  };
}
