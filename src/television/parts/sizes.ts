import { type CardSize, normalize, normalizeHeight } from '#/components';
import { CARD_SIZE, ORIENTATIONS } from '#/constants/rails';

export { textSizes } from '#/components';
export { edge } from '#/components/television/sizes';

/** Distance of a page's content from the left edge of the screen. The closed side menu is in this space. */
export const pageLeft = normalize(200);

/** Width of the border around every tile, which is only visible while the tile has the focus. */
export const frame = normalize(6);
export const tileGap = normalize(18);
/** Padding around the tiles of a row, so that the focused tile isn't cut off when it grows. */
export const tileRoom = normalize(16);

/** Scales width and height by the same factor, so that tiles keep their proportions on every screen. */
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

export function tileSizeOf({ orientation, cardSize }: { orientation?: string; cardSize?: string }) {
  const shape = ORIENTATIONS[orientation as keyof typeof ORIENTATIONS] ?? ORIENTATIONS.LANDSCAPE;
  return TV_CARD_SIZES[cardSize === CARD_SIZE.LARGE ? CARD_SIZE.LARGE : CARD_SIZE.REGULAR][shape];
}
