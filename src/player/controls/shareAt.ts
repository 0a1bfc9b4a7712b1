/** How much of a length lies before a place on it: 0 to 1, also for places beyond its ends. */
export const shareAt = (place: number, length: number) =>
  length > 0 && Number.isFinite(place) ? Math.min(1, Math.max(0, place / length)) : 0;
