/*
 * Works out how large a card is from its orientation and size class, with separate base widths for
 * tablets and other devices. The height always follows from the width, so a grid that stretches
 * its columns keeps the cards' proportions.
 */
import { CARD_SIZE, ORIENTATIONS } from '#/constants/rails';
import platformFlags from '#/platform/flags';
import { normalizeWidth } from '../theme/scaling';

type Shape = keyof typeof ORIENTATIONS;

const widths: Record<keyof typeof CARD_SIZE, Record<Shape, number>> = platformFlags.isTab
  ? {
      REGULAR: { PORTRAIT: 143, LANDSCAPE: 224, CIRCULAR: 90, SQUARE: 90 },
      LARGE: { PORTRAIT: 280, LANDSCAPE: 420, CIRCULAR: 169, SQUARE: 169 },
    }
  : {
      REGULAR: { PORTRAIT: 109, LANDSCAPE: 167, CIRCULAR: 94, SQUARE: 94 },
      LARGE: { PORTRAIT: 147, LANDSCAPE: 194, CIRCULAR: 109, SQUARE: 109 },
    };

/** Height divided by width. */
const proportions: Record<Shape, number> = {
  PORTRAIT: 3 / 2,
  LANDSCAPE: 9 / 16,
  CIRCULAR: 1,
  SQUARE: 1,
};

export type CardSize = { width: number; height: number };

export function cardSizeOf(
  { orientation, cardSize }: { orientation?: string; cardSize?: string },
  columnWidth?: number,
): CardSize {
  // A missing or unknown orientation counts as landscape.
  const shape = ORIENTATIONS[orientation as Shape] ?? ORIENTATIONS.LANDSCAPE;
  const size = cardSize === CARD_SIZE.LARGE ? CARD_SIZE.LARGE : CARD_SIZE.REGULAR;
  // A given `columnWidth` is used unscaled and makes `cardSize` irrelevant. Otherwise a regular
  // landscape card on a phone starts from 167, which before scaling would be 94 high.
  const width = columnWidth ?? normalizeWidth(widths[size][shape]);
  return { width, height: Math.round(width * proportions[shape]) };
}
