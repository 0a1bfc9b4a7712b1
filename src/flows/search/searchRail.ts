import type { CardRail } from '#/components';
import { CARD_SIZE, ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';

/**
 * Cards need a rail for their size and for analytics, but search results and suggestions have none, so they use this
 * one.
 */
export const searchRail: CardRail = {
  railType: RAIL_TYPES_V3.SEARCH_RAIL,
  cardSize: CARD_SIZE.REGULAR,
  orientation: ORIENTATIONS.LANDSCAPE,
};
