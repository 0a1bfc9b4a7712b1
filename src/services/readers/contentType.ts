import { V3_CONTENT_TYPE } from '#/constants/content';
import { text } from './reading';

const { LIVE, EPG, MOVIE, SERIES, SEASON, EPISODE, TRAILER, PAGE_CATEGORY, CUSTOM_BANNER } =
  V3_CONTENT_TYPE;

/** Services have different names for the same content type. */
const kinds: Record<string, string> = {
  movie: MOVIE,
  movies: MOVIE,
  series: SERIES,
  brand: SERIES,
  season: SEASON,
  tv_show: EPISODE,
  episode: EPISODE,
  trailer: TRAILER,
  channel: LIVE,
  'live tv': LIVE,
  epg: EPG,
  sports: PAGE_CATEGORY,
  page_category: PAGE_CATEGORY,
  custom_banner: CUSTOM_BANNER,
};

/** Returns one of `V3_CONTENT_TYPE`, or an unknown type unchanged. */
export function contentType(value: unknown) {
  const sent = text(value);
  return sent && (kinds[sent.toLowerCase()] ?? sent);
}
