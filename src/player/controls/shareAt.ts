/**
 * Gives the share of `length` that `place` has reached, from 0 to 1: 30 of 120 is 0.25, and 150 of
 * 120 is 1.
 */
export const shareAt = (place: number, length: number) =>
  length > 0 && Number.isFinite(place) ? Math.min(1, Math.max(0, place / length)) : 0;
