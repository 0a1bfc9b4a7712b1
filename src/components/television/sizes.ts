import { normalize, normalizeHeight } from '../theme/scaling';

/** Margins of five percent, because some televisions cut off the edges of the picture. */
export const edge = { x: normalize(96), y: normalizeHeight(54) };

/** Text smaller than `small` can't be read from a sofa. */
export const textSizes = {
  small: normalize(26),
  regular: normalize(30),
  heading: normalize(34),
  title: normalize(44),
  hero: normalize(64),
};
