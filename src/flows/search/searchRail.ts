import type { CardRail } from '#/components';
import { CARD_SIZE, ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';

/** How whatever search finds or suggests is read and drawn. */
export const searchRail: CardRail = {
  railType: RAIL_TYPES_V3.SEARCH_RAIL,
  cardSize: CARD_SIZE.REGULAR,
  orientation: ORIENTATIONS.LANDSCAPE,
};
