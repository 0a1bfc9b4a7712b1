import type { ComponentType } from 'react';
import { CATEGORY, RAIL_TYPES_V3, type RailType } from '#/constants/rails';
import type { RailLooks } from '#/flows/rails/useShownRails';
import type { RailData } from '#/services/readers/rail';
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

const ofCards = (rail: RailData): RailView => ({
  View: CardList,
  tileHeight: tileSizeOf(rail).height + themeHeightOf(rail),
});

/** How each kind of rail is drawn. Televisions don't draw the kinds with `null` as rails. */
const railViews: Record<RailType, ((rail: RailData) => RailView) | null> = {
  PROMOTIONAL_BANNER: () => ({ View: PromotionalBanner, tileHeight: PROMOTION.height }),
  CHANNEL_RAIL: (rail) => ({ View: UpcomingLiveRail, tileHeight: scheduleSizeOf(rail).height }),
  RAIL: (rail) =>
    rail.contentSubType?.includes(CATEGORY.SPORTS_CATEGORY)
      ? { View: SportsRail, tileHeight: SPORT.height }
      : ofCards(rail),
  CONTINUE_WATCHING: ofCards,
  FAVOURITE: ofCards,
  LIVE_FAVOURITE: ofCards,
  // Its items are the highlights above the rails: see `HighlightButtons`.
  HERO_BANNER: null,
  ADS: null,
  GENRE: null,
  LATEST: null,
  POPULAR: null,
  LANGUAGE: null,
  PAGE_MENU: null,
  SPORTS_MENU: null,
  LANGUAGE_BASED: null,
  GENERIC_BASED: null,
  GENRE_BASED: null,
  TOP_20_MOVIES: null,
  TOP_20_SERIES: null,
  PICK_FOR_YOU: null,
  SEARCH_RAIL: null,
  RECOMMENDATION_RAIL: null,
  EPISODE_RAIL: null,
};

export const railViewOf = (rail: RailData) => railViews[rail.railType as RailType]?.(rail);

const { CHANNEL_RAIL, CONTINUE_WATCHING } = RAIL_TYPES_V3;

/** Whether the pictures of a rail have the name of the film printed on them. Other rails show the name as text. */
export const hasCovers = (rail?: RailData) =>
  rail?.railType !== CONTINUE_WATCHING && rail?.railType !== CHANNEL_RAIL;

export const railLooks: RailLooks = {
  isDrawn: (rail) =>
    !!railViewOf(rail) && (rail.railType !== CHANNEL_RAIL || selectIsSignedIn(store.getState())),
  heightOf: (rail) => rowHeightOf(railViewOf(rail)?.tileHeight ?? 0),
};
