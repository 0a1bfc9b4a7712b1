import platformFlags from '#/platform/flags';

/** The app's own names for content types. `contentType` converts the names that services send. */
export const V3_CONTENT_TYPE = {
  LIVE: 'channel',
  RADIO: 'Radio',
  /** A programme of a channel. */
  EPG: 'EPG',
  MOVIE: 'movies',
  SEASON: 'season',
  SERIES: 'series',
  EPISODE: 'tv_show',
  TRAILER: 'trailer',
  GENRE: 'GENRE',
  /** The page of a sport. */
  PAGE_CATEGORY: 'PAGE_CATEGORY',
  CUSTOM_BANNER: 'CUSTOM_BANNER',
} as const;

/** Content types of watch histories and television rails. */
export const CONTENT_TYPES_V3 = {
  MOVIES: 'MOVIE',
  SERIES: 'SERIES',
  TV_SHOW: 'TV_SHOW',
  SEASON: 'SEASON',
  CHANNEL: 'CHANNEL',
  TRAILER: 'TRAILER',
  EPISODE: 'EPISODE',
  LIVE: 'LIVE TV',
  EPG: 'EPG',
  PAGE: 'Page',
  VOD: 'VOD',
} as const;

/**
 * Content types of search results and the favourites list.
 * @public
 */
export const CONTENT_TYPE = {
  AD: 'AD',
  EPG: 'EPG',
  BRAND: 'BRAND',
  LIVE: 'LIVE TV',
  MOVIES: 'MOVIES',
  EPISODE: 'EPISODE',
  TRAILER: 'TRAILER',
  SERIES: 'series',
  SPORTS: 'SPORTS',
  PAGE_CATEGORY: 'PAGE_CATEGORY',
  SEASON: 'SEASON',
  RADIO: 'Radio',
} as const;

/**
 * Content types in the paths of the detail services.
 * @public
 */
export const API_CONTENT_TYPE = {
  movie: 'movies',
  series: 'series',
  tv_show: 'tv_show',
  season_episode: 'season_episode',
  series_episode: 'series_episode',
} as const;

/** Content types for the favourites service, which calls films "MOVIE" for televisions only. */
export const V3_FAVORITE_TYPES = {
  MOVIE: platformFlags.isTV ? 'MOVIE' : 'MOVIES',
  CHANNEL: 'LIVE',
  SERIES: 'VOD',
} as const;

/**
 * Content types in the playback positions that televisions report.
 * @public
 */
export const CONTINUE_WATCH_V3 = { MOVIES: 'movie', SERIES: 'VOD' } as const;

/** The lists below the details of a film, series or channel. */
export const CONTENT_LIST_TYPE = {
  RECOMMENDED: 'recommended',
  RECOMMENDED_SERIES: 'recommendedSeries',
  EPISODE_LIST: 'episode_list',
  SCHEDULE: 'schedule',
} as const;

export const LIKE_UNLIKE_IDENTIFIER = {
  LIKE: 'LIKE',
  DISLIKE: 'DISLIKE',
  UN_LIKE: 'UNLIKE',
  UN_DISLIKE: 'UNDISLIKE',
} as const;
