import type { ComponentType } from 'react';
import { cardSizeOf, isEngineRail, normalize, type RailLooks } from '#/components';
import { CATEGORY, RAIL_TYPES_V3 } from '#/constants/rails';
import type { RailRecord } from '#/services/pages';
import { CardRail } from './CardRail';
import { GENRE_TILE_HEIGHT, GenreRail } from './GenreRail';
import { HERO_HEIGHT, HeroCarousel } from './HeroCarousel';
import { PROMOTION_HEIGHT, PromotionalBanner } from './PromotionalBanner';
import { HEADING_HEIGHT } from './RailHeadingRow';
import type { RailProps } from './railHost';
import { SPORTS_MENU_HEIGHT, SportsMenu } from './SportsMenu';
import { THEMED_HEIGHT, ThemedRail, themePictureOf } from './ThemedRail';

/** A page knows the height of every rail in advance: nothing moves when its content comes. */
type RailView = { View: ComponentType<RailProps>; height: number };

const BELOW = normalize(6);

const ofCards = (rail: Partial<RailRecord>): RailView =>
  themePictureOf(rail)
    ? { View: ThemedRail, height: THEMED_HEIGHT }
    : { View: CardRail, height: HEADING_HEIGHT + cardSizeOf(rail).height + BELOW };

const { RAIL, FAVOURITE, CHANNEL_RAIL, CONTINUE_WATCHING, HERO_BANNER, PROMOTIONAL_BANNER, GENRE } =
  RAIL_TYPES_V3;

/** How a rail is drawn. */
export function railViewOf(rail: Partial<RailRecord>): RailView {
  switch (rail.railType) {
    case HERO_BANNER:
      return { View: HeroCarousel, height: HERO_HEIGHT };
    case PROMOTIONAL_BANNER:
      return { View: PromotionalBanner, height: PROMOTION_HEIGHT };
    case GENRE:
      return { View: GenreRail, height: HEADING_HEIGHT + GENRE_TILE_HEIGHT + BELOW };
    case RAIL:
      return [rail.contentSubType].flat().includes(CATEGORY.SPORTS_CATEGORY)
        ? { View: SportsMenu, height: SPORTS_MENU_HEIGHT }
        : ofCards(rail);
    default:
      return ofCards(rail);
  }
}

const drawnTypes: string[] = [
  HERO_BANNER,
  PROMOTIONAL_BANNER,
  GENRE,
  RAIL,
  CHANNEL_RAIL,
  FAVOURITE,
  CONTINUE_WATCHING,
];

const heightOf = (rail: RailRecord) => railViewOf(rail).height;

/** Types that the app doesn't know are left out. */
export const looksOfHome: RailLooks = {
  isDrawn: (rail) => drawnTypes.includes(rail.railType ?? '') || isEngineRail(rail),
  heightOf,
};
export const looksOfSports: RailLooks = {
  isDrawn: (rail) => looksOfHome.isDrawn(rail) && !isEngineRail(rail),
  heightOf,
};
