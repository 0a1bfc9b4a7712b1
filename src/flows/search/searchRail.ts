import type { CardRail } from '#/components';
import { CARD_SIZE, ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';

/** Search results and suggestions have no rail of their own: cards read and show them as part of this one. */
export const searchRail: CardRail = {
  railType: RAIL_TYPES_V3.SEARCH_RAIL,
  cardSize: CARD_SIZE.REGULAR,
  orientation: ORIENTATIONS.LANDSCAPE,
};
