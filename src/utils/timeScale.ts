const HOUR = 3_600_000;

/** The time axis of a guide, from left to right. */
export interface TimeScale {
  start: number;
  end: number;
  hourWidth: number;
}

export const placeOf = ({ start, hourWidth }: TimeScale, time: number) =>
  ((time - start) / HOUR) * hourWidth;

/** Returns the start of each hour on the axis, which can have 25 hours on a day when the clocks change. */
export const hoursOf = ({ start, end }: TimeScale) =>
  Array.from({ length: Math.ceil((end - start) / HOUR) }, (_, index) => start + index * HOUR);

/** Returns the start of the hour that is closest to a horizontal position. */
export function hourAt(scale: TimeScale, place: number) {
  const hours = hoursOf(scale);
  const index = Math.round(place / scale.hourWidth);
  return hours[Math.min(Math.max(index, 0), hours.length - 1)] ?? scale.start;
}
