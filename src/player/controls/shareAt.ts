/** Returns `place` as a share of `length`, limited to values between 0 and 1. */
export const shareAt = (place: number, length: number) =>
  length > 0 && Number.isFinite(place) ? Math.min(1, Math.max(0, place / length)) : 0;
