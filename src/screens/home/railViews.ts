import type { ComponentType } from 'react';
import { cardSizeOf, normalize, tabBarHeight, WINDOW_HEIGHT } from '#/components';
import { CATEGORY, ORIENTATIONS, type RailType } from '#/constants/rails';
import { railKindOf } from '#/flows/rails/railKinds';
import type { RailLooks } from '#/flows/rails/useShownRails';
import type { RailData } from '#/services/readers/rail';
import { CardList } from './CardList';
import { GENRE_TILE_HEIGHT, GenreRail } from './GenreRail';
import { HeroCarousel } from './HeroCarousel';
import { PROMOTION_HEIGHT, PromotionalBanner } from './PromotionalBanner';
import { HEADING_HEIGHT } from './RailHeadingRow';
import type { RailProps } from './railHost';
import { SPORTS_MENU_HEIGHT, SportsMenu } from './SportsMenu';
import { THEMED_HEIGHT, ThemedRail, themePictureOf } from './ThemedRail';

/** The height doesn't depend on the items, so that the page doesn't shift when the items arrive. */
type RailView = { View: ComponentType<RailProps>; height: number };

const BELOW = normalize(6);

const ofCards = (rail: Partial<RailData>): RailView =>
  themePictureOf(rail)
    ? { View: ThemedRail, height: THEMED_HEIGHT }
    : { View: CardList, height: HEADING_HEIGHT + cardSizeOf(rail).height + BELOW };

/** The least height for a hero's title and buttons below the top bar. */
const LEAST_HERO = normalize(230);

/** Reduces the height in low windows, so that the first row of cards below the hero is visible. */
function heroHeightIn(windowHeight: number) {
  const wanted = Math.round(WINDOW_HEIGHT * 0.5625);
  const room = windowHeight - tabBarHeight - HEADING_HEIGHT;
  const row = cardSizeOf({ orientation: ORIENTATIONS.PORTRAIT }).height + BELOW;
  return wanted <= room ? wanted : Math.max(LEAST_HERO, room - row);
}

/** How each kind of rail is drawn. Phones don't show the kinds with `null`. */
const railViews: Record<
  RailType,
  ((rail: Partial<RailData>, windowHeight: number) => RailView) | null
> = {
  HERO_BANNER: (_, windowHeight) => ({ View: HeroCarousel, height: heroHeightIn(windowHeight) }),
  PROMOTIONAL_BANNER: () => ({ View: PromotionalBanner, height: PROMOTION_HEIGHT }),
  GENRE: () => ({ View: GenreRail, height: HEADING_HEIGHT + GENRE_TILE_HEIGHT + BELOW }),
  RAIL: (rail) =>
    rail.contentSubType?.includes(CATEGORY.SPORTS_CATEGORY)
      ? { View: SportsMenu, height: SPORTS_MENU_HEIGHT }
      : ofCards(rail),
  CHANNEL_RAIL: ofCards,
  CONTINUE_WATCHING: ofCards,
  FAVOURITE: ofCards,
  LANGUAGE_BASED: ofCards,
  GENERIC_BASED: ofCards,
  GENRE_BASED: ofCards,
  TOP_20_MOVIES: ofCards,
  TOP_20_SERIES: ofCards,
  ADS: null,
  LATEST: null,
  POPULAR: null,
  LANGUAGE: null,
  PAGE_MENU: null,
  SPORTS_MENU: null,
  LIVE_FAVOURITE: null,
  PICK_FOR_YOU: null,
  SEARCH_RAIL: null,
  RECOMMENDATION_RAIL: null,
  EPISODE_RAIL: null,
};

/** Returns undefined for rails that phones don't show. */
export const railViewOf = (rail: Partial<RailData>, windowHeight: number) =>
  railViews[rail.railType as RailType]?.(rail, windowHeight);

export const looksOf = (isSportsPage: boolean, windowHeight: number): RailLooks => ({
  isDrawn: (rail) =>
    !!railViewOf(rail, windowHeight) && !(isSportsPage && railKindOf(rail).isFromEngine),
  heightOf: (rail) => railViewOf(rail, windowHeight)?.height ?? 0,
});
