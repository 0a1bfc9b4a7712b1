import { type CardSize, normalize, normalizeHeight } from '#/components';
import { CARD_SIZE, ORIENTATIONS } from '#/constants/rails';

export { edge, textSizes } from '#/components/television/sizes';

/** Where pages begin: beside the closed menu. */
export const pageLeft = normalize(200);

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

const TV_CARD_SIZES = {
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
export function tileSizeOf({ orientation, cardSize }: { orientation?: string; cardSize?: string }) {
  const shape = ORIENTATIONS[orientation as keyof typeof ORIENTATIONS] ?? ORIENTATIONS.LANDSCAPE;
  return TV_CARD_SIZES[cardSize === CARD_SIZE.LARGE ? CARD_SIZE.LARGE : CARD_SIZE.REGULAR][shape];
}
