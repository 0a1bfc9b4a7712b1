/** How far touch areas reach beyond their elements, in design units. */
export const HIT_SLOP = 10;
/** @public */
export const HIT_SLOP_1_5X = 15;
/** @public */
export const HIT_SLOP_2X = 20;
