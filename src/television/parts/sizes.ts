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

/** Both sides by the height, so that cards keep their proportions on every screen. */
const tile = (width: number, height = width): CardSize => ({
  width: normalizeHeight(width),
  height: normalizeHeight(height),
});

const tiles = {
  REGULAR: {
    PORTRAIT: tile(214, 321),
    LANDSCAPE: tile(303, 171),
    CIRCULAR: tile(164),
    SQUARE: tile(150),
  },
  LARGE: {
    PORTRAIT: tile(251, 377),
    LANDSCAPE: tile(382, 215),
    CIRCULAR: tile(240),
    SQUARE: tile(250),
  },
};

/** The size of a rail's cards. Whatever the platform names otherwise, or not at all, is a regular landscape card. */
export function tileSizeOf(rail: { orientation?: string | null; cardSize?: string | null }) {
  const shape = rail.orientation?.toUpperCase() as keyof typeof ORIENTATIONS;
  const isLarge = rail.cardSize?.toUpperCase() === CARD_SIZE.LARGE;
  return tiles[isLarge ? CARD_SIZE.LARGE : CARD_SIZE.REGULAR][
    ORIENTATIONS[shape] ?? ORIENTATIONS.LANDSCAPE
  ];
}
