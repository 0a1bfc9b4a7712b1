const HOUR = 3_600_000;

/** Draws time from left to right, between two moments. It knows no screen: phones and televisions share it. */
export interface TimeScale {
  start: number;
  end: number;
  hourWidth: number;
}

export const placeOf = ({ start, hourWidth }: TimeScale, time: number) =>
  ((time - start) / HOUR) * hourWidth;

/** Days have 23 or 25 hours when the clocks change. */
export const hoursOf = ({ start, end }: TimeScale) =>
  Array.from({ length: Math.ceil((end - start) / HOUR) }, (_, index) => start + index * HOUR);

/** The hour whose beginning is nearest to a place. */
export function hourAt(scale: TimeScale, place: number) {
  const hours = hoursOf(scale);
  const index = Math.round(place / scale.hourWidth);
  return hours[Math.min(Math.max(index, 0), hours.length - 1)] ?? scale.start;
}
