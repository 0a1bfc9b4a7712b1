import { isTelevision } from '../platform';
import { said } from '../platform/languages';
import { type Call, get, ok, post, refuse } from '../routes';
import { televisionChannels } from './channels';
import { findContent } from './contents';
import { recommendation } from './items';
import { findRail, pages, type Rail, sportPage } from './pages';
import { pageOf } from './paging';
import { titles } from './titles';

/** Rails with more items than this have a "View All" link. */
const drawnItems = 20;

/** Numeric ids are sent as numbers, so that the app has to accept both. */
const idOf = ({ id }: Rail) => (/^\d+$/.test(id) ? Number(id) : id);

/** Leaves a field out if it has its usual value, as the real platform may do. */
const unless = (usual: string, value?: string) => (value === usual ? undefined : value);

/** Phones fetch the items of each rail separately. Only a genre rail contains them. */
const phoneRail = (rail: Rail, call: Call) => {
  const { title, items, orientation, cardSize, scrollingTime, largeThemeImage, ...fields } = rail;
  const isGenres = rail.railType === 'GENRE';
  return {
    ...fields,
    id: idOf(rail),
    [isGenres ? 'name' : 'title']: said(title, call),
    defaultTitle: title,
    orientation: unless('LANDSCAPE', orientation),
    cardSize: unless('REGULAR', cardSize),
    seeAllLayout: unless('LANDSCAPE', orientation),
    scrollingTime: scrollingTime && `${scrollingTime}`,
    contentEditorial: isGenres ? items?.(call) : undefined,
  };
};

/** The heading of a rail of channels on televisions, which lists the programmes of the first channel. */
const nextOn = () => `Next on ${televisionChannels[0]?.title}`;

/**
 * In most rails, `name` is only for analytics. It is the heading in rails of channels, and on sport pages, where rails
 * have no `title`.
 */
const televisionRail = (rail: Rail, call: Call, isOfSport = false) => {
  const { railType, orientation, contentSubType, liveType, cardSize, largeThemeImage } = rail;
  const title = said(rail.title, call);
  const name = railType === 'CHANNEL_RAIL' ? said(nextOn(), call) : `rail ${rail.id}`;
  return {
    id: idOf(rail),
    ...(isOfSport ? { name: title } : { title, name }),
    railType,
    contentType: railType === 'LIVE_FAVOURITE' ? ['LIVE'] : undefined,
    contentSubType: contentSubType && [contentSubType],
    orientation: unless('LANDSCAPE', orientation)?.toLowerCase(),
    cardSize: cardSize?.toLowerCase(),
    liveType,
    redirectionType: rail.redirectionType,
    largeThemeImage,
  };
};

/** Televisions get the heading and the looks of a rail together with its items, unless another service has the items. */
const listedOnTelevision = (rail: Rail, call: Call) =>
  rail.items ? { id: idOf(rail), railType: rail.railType } : televisionRail(rail, call);

const showPage = (call: Call) => {
  const { page = '' } = call.params;
  const category = call.query.pageCategoryId;
  const rails = category && category !== page ? sportPage(category) : pages[page];
  if (!rails) return refuse('#ERR-200-404', 'This page does not exist', 404);
  const recordOf = (rail: Rail) => {
    if (!isTelevision(call)) return phoneRail(rail, call);
    return category ? televisionRail(rail, call, true) : listedOnTelevision(rail, call);
  };
  return ok({
    results: pageOf(rails, call.query, 10).map(recordOf),
    totalResults: isTelevision(call) ? undefined : rails.length,
  });
};

const showRail = (call: Call) => {
  const rail = findRail(call.params.id ?? '');
  if (!rail) return refuse('#ERR-200-405', 'This rail does not exist', 404);
  const items = rail.items?.(call) ?? [];
  const seeAll = isTelevision(call) && rail.orientation !== 'PORTRAIT' ? 'seeAll' : 'seeAllFlag';
  return ok({
    results: {
      ...(isTelevision(call) && televisionRail(rail, call)),
      contentList: pageOf(items, call.query),
      [seeAll]: items.length > 6,
    },
    // Leaves the total out if a rail is short, as the real platform may do.
    totalResults: items.length > drawnItems ? items.length : undefined,
  });
};

const showAll = (call: Call) => {
  const items = findRail(call.query.id ?? '')?.items?.(call) ?? [];
  return ok({ contentEditorial: pageOf(items, call.query), total: items.length });
};

/**
 * Recommends titles like the given one, otherwise all titles, the newest first. For a trailer, its film comes first.
 */
const recommend = ({ body, query }: Call) => {
  const useCase = String(body.useCase ?? '').toUpperCase();
  const content = findContent(String(body.contentId ?? ''));
  const like = content && 'title' in content ? content.title : undefined;
  const wantedGenres = like?.genres ?? (Array.isArray(body.genres) ? body.genres : []);
  const wantedType =
    {
      TOP_20_MOVIES: 'movies',
      TOP_20_SERIES: 'series',
    }[useCase] ?? String(body.contentType ?? '').toLowerCase();

  const score = ({ id, genres, year }: (typeof titles)[number]) =>
    (id === like?.id ? 1000 : 0) +
    genres.filter((genre) => wantedGenres.includes(genre)).length * 10 +
    year / 1000;
  const found = titles
    .filter(({ id }) => id !== body.contentId)
    .filter(({ type }) => !['movies', 'series'].includes(wantedType) || type === wantedType)
    .filter(({ sport }) => !like || Boolean(sport) === Boolean(like.sport))
    .filter(({ languages }) => useCase !== 'LANGUAGE_BASED' || languages[0] === 'Swahili')
    .filter(({ genres }) => useCase !== 'GENRE_BASED' || genres.includes('Drama'))
    .sort((a, b) => score(b) - score(a));
  return ok({
    results: pageOf(found, query).map(recommendation),
    totalResults: found.length,
    seeAllFlag: found.length > drawnItems,
  });
};

export const browseRoutes = [
  get('homescreen-service/pub/v1/rail-hierarchy/:page', showPage),
  get('homescreen-service/pub/v1/rail/:id', showRail),
  get('homescreen-service/pub/v1/see-all', showAll),
  post('qt-recommendation-integration/api/v2/recommendation/useCase', recommend),
];
