/** How far touch areas reach beyond their elements, in design units. */
export const HIT_SLOP = 10;
export const HIT_SLOP_1_5X = 15;
export const HIT_SLOP_2X = 20;
