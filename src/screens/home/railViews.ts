import type { ComponentType } from 'react';
import { cardSizeOf, normalize, tabBarHeight, WINDOW_HEIGHT } from '#/components';
import { CATEGORY, ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';
import { railKindOf } from '#/flows/rails/railKinds';
import type { RailLooks } from '#/flows/rails/useShownRails';
import type { RailData } from '#/services/records/rail';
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

const { RAIL, FAVOURITE, CHANNEL_RAIL, CONTINUE_WATCHING, HERO_BANNER, PROMOTIONAL_BANNER, GENRE } =
  RAIL_TYPES_V3;

/** The least height for a hero's title and buttons below the top bar. */
const LEAST_HERO = normalize(230);

/** Reduces the height in low windows, so that the first row of cards below the hero is visible. */
function heroHeightIn(windowHeight: number) {
  const wanted = Math.round(WINDOW_HEIGHT * 0.5625);
  const room = windowHeight - tabBarHeight - HEADING_HEIGHT;
  const row = cardSizeOf({ orientation: ORIENTATIONS.PORTRAIT }).height + BELOW;
  return wanted <= room ? wanted : Math.max(LEAST_HERO, room - row);
}

/** Returns undefined for rails that aren't shown, such as advertisements. */
export function railViewOf(rail: Partial<RailData>, windowHeight: number): RailView | undefined {
  if (railKindOf(rail).isFromEngine) return ofCards(rail);
  switch (rail.railType) {
    case HERO_BANNER:
      return { View: HeroCarousel, height: heroHeightIn(windowHeight) };
    case PROMOTIONAL_BANNER:
      return { View: PromotionalBanner, height: PROMOTION_HEIGHT };
    case GENRE:
      return { View: GenreRail, height: HEADING_HEIGHT + GENRE_TILE_HEIGHT + BELOW };
    case CHANNEL_RAIL:
    case CONTINUE_WATCHING:
    case FAVOURITE:
      return ofCards(rail);
    case RAIL:
      return rail.contentSubType?.includes(CATEGORY.SPORTS_CATEGORY)
        ? { View: SportsMenu, height: SPORTS_MENU_HEIGHT }
        : ofCards(rail);
  }
}

export const looksOf = (isSportsPage: boolean, windowHeight: number): RailLooks => ({
  isDrawn: (rail) =>
    !!railViewOf(rail, windowHeight) && !(isSportsPage && railKindOf(rail).isFromEngine),
  heightOf: (rail) => railViewOf(rail, windowHeight)?.height ?? 0,
});
