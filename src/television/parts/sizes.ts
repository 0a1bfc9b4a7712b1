import { type CardSize, normalize, normalizeHeight } from '#/components';
import { CARD_SIZE, ORIENTATIONS } from '#/constants/rails';

/** Every length here is one of a picture of 1920 by 1080. What lies in its outer twentieth may not be seen. */
export const edge = { x: normalize(96), y: normalizeHeight(54) };

/** Where pages begin: beside the closed menu. */
export const pageLeft = normalize(200);

/** Nothing smaller can be read from the sofa. */
export const textSizes = {
  small: normalize(26),
  regular: normalize(30),
  heading: normalize(34),
  title: normalize(44),
  hero: normalize(64),
};

/** Around every tile, for the frame of the focused one. */
export const frame = normalize(6);
export const tileGap = normalize(18);
/** Beside a row of tiles: the focused one is a little larger than its place. */
export const tileRoom = normalize(16);

const cards = {
  REGULAR: {
    PORTRAIT: [214, 321],
    LANDSCAPE: [303, 171],
    CIRCULAR: [164, 164],
    SQUARE: [150, 150],
  },
  LARGE: {
    PORTRAIT: [251, 377],
    LANDSCAPE: [382, 215],
    CIRCULAR: [240, 240],
    SQUARE: [250, 250],
  },
} as const;

/** The size of a rail's cards. Whatever the platform names otherwise, or not at all, is a regular landscape card. */
export function tileSizeOf(rail: {
  orientation?: string | null;
  cardSize?: string | null;
}): CardSize {
  const shape = rail.orientation?.toUpperCase() as keyof typeof ORIENTATIONS;
  const isLarge = rail.cardSize?.toUpperCase() === CARD_SIZE.LARGE;
  const sizes = cards[isLarge ? CARD_SIZE.LARGE : CARD_SIZE.REGULAR];
  const [width, height] = sizes[ORIENTATIONS[shape] ?? ORIENTATIONS.LANDSCAPE];
  // Both by the height, so that cards keep their proportions on every screen.
  return { width: normalizeHeight(width), height: normalizeHeight(height) };
}
