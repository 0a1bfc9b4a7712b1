/** How far the touch areas of small buttons reach beyond their edges, before `normalize` scales the length. */
export const HIT_SLOP = 10;
/** @public */
export const HIT_SLOP_1_5X = 15;
/** @public */
export const HIT_SLOP_2X = 20;
