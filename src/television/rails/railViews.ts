import type { ComponentType } from 'react';
import { CATEGORY, RAIL_TYPES_V3 } from '#/constants/rails';
import type { RailLooks } from '#/flows/rails/useShownRails';
import type { RailData } from '#/services/records/rail';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { rowHeightOf } from '../parts/Row';
import { tileSizeOf } from '../parts/sizes';
import { CardList } from './CardList';
import { PROMOTION, PromotionalBanner } from './PromotionalBanner';
import type { RailProps } from './railHost';
import { SPORT, SportsRail } from './SportsRail';
import { themeHeightOf } from './ThemeBackground';
import { scheduleSizeOf, UpcomingLiveRail } from './UpcomingLiveRail';

/** `tileHeight` is known before the items are loaded, so that the page's layout doesn't move when they appear. */
type RailView = { View: ComponentType<RailProps>; tileHeight: number };

const { RAIL, FAVOURITE, LIVE_FAVOURITE, CHANNEL_RAIL, CONTINUE_WATCHING, PROMOTIONAL_BANNER } =
  RAIL_TYPES_V3;

/** Returns undefined for kinds of rails that televisions don't show. */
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

/** Whether the pictures of a rail have the name of the film printed on them. Other rails show the name as text. */
export const hasCovers = (rail?: RailData) =>
  rail?.railType !== CONTINUE_WATCHING && rail?.railType !== CHANNEL_RAIL;

export const railLooks: RailLooks = {
  isDrawn: (rail) =>
    !!railViewOf(rail) && (rail.railType !== CHANNEL_RAIL || selectIsSignedIn(store.getState())),
  heightOf: (rail) => rowHeightOf(railViewOf(rail)?.tileHeight ?? 0),
};
