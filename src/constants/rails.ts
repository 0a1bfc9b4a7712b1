import platformFlags from '#/platform/flags';

export const RAIL_TYPES_V3 = {
  ADS: 'ADS',
  RAIL: 'RAIL',
  GENRE: 'GENRE',
  LATEST: 'LATEST',
  POPULAR: 'POPULAR',
  LANGUAGE: 'LANGUAGE',
  PAGE_MENU: 'PAGE_MENU',
  SPORTS_MENU: 'SPORTS_MENU',
  FAVOURITE: 'FAVOURITE',
  LIVE_FAVOURITE: 'LIVE_FAVOURITE',
  HERO_BANNER: 'HERO_BANNER',
  PROMOTIONAL_BANNER: 'PROMOTIONAL_BANNER',
  GENRE_BASED: 'GENRE_BASED',
  GENERIC_BASED: 'GENERIC_BASED',
  LANGUAGE_BASED: 'LANGUAGE_BASED',
  CHANNEL_RAIL: 'CHANNEL_RAIL',
  PICK_FOR_YOU: 'PICK_FOR_YOU',
  CONTINUE_WATCHING: 'CONTINUE_WATCHING',
  SEARCH_RAIL: 'SEARCH_RAIL',
  TOP_20_MOVIES: 'TOP_20_MOVIES',
  TOP_20_SERIES: 'TOP_20_SERIES',
  RECOMMENDATION_RAIL: 'RECOMMENDATION_RAIL',
  EPISODE_RAIL: 'EPISODE_RAIL',
} as const;

export type RailType = keyof typeof RAIL_TYPES_V3;

/** Rails that the recommendation engine fills. */
export const RAIL_CATEGORY = { SYSTEM_GENERATED: 'SYSTEM_GENERATED' } as const;

/** The sub-type of a rail that is a row of sports. */
export const CATEGORY = { SPORTS_CATEGORY: 'Sports Category' } as const;

export const LIVE_TYPE = { EPG: 'EPG', CHANNEL: 'Channel' } as const;

export const CARD_SIZE = { LARGE: 'LARGE', REGULAR: 'REGULAR' } as const;

export const ORIENTATIONS = {
  PORTRAIT: 'PORTRAIT',
  LANDSCAPE: 'LANDSCAPE',
  CIRCULAR: 'CIRCULAR',
  SQUARE: 'SQUARE',
} as const;

/** What a press on a banner opens. */
export const REDIRECTION_TYPE = {
  IN_APP: 'IN_APP',
  EXTERNAL_URL: 'EXTERNAL_URL',
  INTERNAL_URL: 'INTERNAL_URL',
} as const;

export const SEE_ALL_FILTERS = {
  RECOMMENDED: 'RECOMMENDED',
  POPULAR: 'POPULAR',
  NEWEST: 'NEWEST',
  A_TO_Z: 'A_TO_Z',
} as const;

/** @public */
export const TABS = { HOME: 'Home' } as const;

/**
 * The `railKey` of the recommendations below the details of a film or series.
 * @public
 */
export const RECOMMENDED_CONTENT = 'recommendedContent';

export const DEFAULT_LIMIT = 10;
/** @public */
export const OFFSET_ZERO = 0;
export const RAIL_DATA_LIMIT = 20;
export const VIEW_ALL_LIMIT = platformFlags.isTab ? 40 : 20;

export const SEARCH_CONSTANTS = {
  SUGGESTION_LIMIT: platformFlags.isTV ? 20 : 6,
  RECENT_SEARCH_LIMIT: 5,
  VIEW_ALL_LIMIT,
};
