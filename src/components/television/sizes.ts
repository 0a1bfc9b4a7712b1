import { normalize, normalizeHeight } from '../theme/scaling';

/** Margins of five percent, because some televisions cut off the edges of the picture. */
export const edge = { x: normalize(96), y: normalizeHeight(54) };
