import type { ComponentType } from 'react';
import type { RailLooks } from '#/components';
import { CATEGORY, RAIL_TYPES_V3 } from '#/constants/rails';
import type { RailData } from '#/services/records/rail';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { rowHeightOf } from '../parts/Row';
import { tileSizeOf } from '../parts/sizes';
import { CardList } from './CardList';
import { PROMOTION, PromotionalBanner } from './PromotionalBanner';
import type { RailProps } from './railHost';
import { SPORT, SportsRail } from './SportsRail';
import { themeHeightOf } from './Theme';
import { programmeSource, scheduleSizeOf, UpcomingLiveRail } from './UpcomingLiveRail';

/** A page knows the height of every rail in advance: nothing moves when its content comes. */
type RailView = { View: ComponentType<RailProps>; tileHeight: number };

const { RAIL, FAVOURITE, LIVE_FAVOURITE, CHANNEL_RAIL, CONTINUE_WATCHING, PROMOTIONAL_BANNER } =
  RAIL_TYPES_V3;

/** How a rail is drawn; nothing for the types that televisions leave out. */
export function railViewOf(rail: RailData): RailView | undefined {
  const cards = { View: CardList, tileHeight: tileSizeOf(rail).height + themeHeightOf(rail) };
  switch (rail.railType) {
    case PROMOTIONAL_BANNER:
      return { View: PromotionalBanner, tileHeight: PROMOTION.height };
    case CHANNEL_RAIL:
      return { View: UpcomingLiveRail, tileHeight: scheduleSizeOf(rail).height };
    case CONTINUE_WATCHING:
    case FAVOURITE:
    case LIVE_FAVOURITE:
      return cards;
    case RAIL:
      return rail.contentSubType?.includes(CATEGORY.SPORTS_CATEGORY)
        ? { View: SportsRail, tileHeight: SPORT.height }
        : cards;
  }
}

/** Where televisions find what is in a rail, when that isn't where phones do. */
export const railSourceOf = (rail: RailData) =>
  rail.railType === CHANNEL_RAIL ? programmeSource(rail) : undefined;

export const railLooks: RailLooks = {
  isDrawn: (rail) =>
    !!railViewOf(rail) && (rail.railType !== CHANNEL_RAIL || selectIsSignedIn(store.getState())),
  heightOf: (rail) => rowHeightOf(railViewOf(rail)?.tileHeight ?? 0),
};
