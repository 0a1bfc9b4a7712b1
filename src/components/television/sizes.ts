import { normalize, normalizeHeight } from '../theme/scaling';

/** Every length here is one of a picture of 1920 by 1080. What lies in its outer twentieth may not be seen. */
export const edge = { x: normalize(96), y: normalizeHeight(54) };

/** Nothing smaller can be read from the sofa. */
export const textSizes = {
  small: normalize(26),
  regular: normalize(30),
  heading: normalize(34),
  title: normalize(44),
  hero: normalize(64),
};
