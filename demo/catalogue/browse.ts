import { isTelevision } from '../platform';
import { said } from '../platform/languages';
import { type Call, get, ok, post, refuse } from '../routes';
import { findContent } from './contents';
import { recommendation } from './items';
import { findRail, pages, type Rail, sportPage } from './pages';
import { pageOf } from './paging';
import { titles } from './titles';

/** A rail with more items than it draws has a "View All" link. */
const drawnItems = 20;

/** Of a rail of channels, televisions show what the first one sends. */
const nextOn = (items: object[] | undefined) =>
  `Next on ${(items?.[0] as { title?: string } | undefined)?.title ?? ''}`;

const railRecord = (rail: Rail, call: Call) => {
  const { items, title, ...fields } = rail;
  const all = items?.(call.state.control);
  const onTelevision = isTelevision(call);
  const { contentSubType } = fields;
  return {
    cardSize: 'REGULAR',
    seeAllLayout: fields.orientation === 'PORTRAIT' ? 'PORTRAIT' : 'LANDSCAPE',
    isRecommended: false,
    ...fields,
    title: said(title, call),
    defaultTitle: title,
    name: said(onTelevision && fields.railType === 'CHANNEL_RAIL' ? nextOn(all) : title, call),
    totalCount: all?.length,
    // Televisions expect a list here, phones a text.
    ...(contentSubType !== undefined && {
      contentSubType: onTelevision ? [contentSubType] : contentSubType,
    }),
    // Only this strip draws what comes with the page; the others ask for their items.
    contentEditorial: fields.railType === 'GENRE' ? all : [],
  };
};

const showPage = (call: Call) => {
  const { page = '' } = call.params;
  const category = call.query.pageCategoryId;
  const rails = category && category !== page ? sportPage(category) : pages[page];
  if (!rails) return refuse('#ERR-200-404', 'This page does not exist', 404);
  return ok({
    results: pageOf(rails, call.query, 10).map((rail) => railRecord(rail, call)),
    totalResults: rails.length,
  });
};

const showRail = (call: Call) => {
  const rail = findRail(call.params.id ?? '');
  if (!rail) return refuse('#ERR-200-405', 'This rail does not exist', 404);
  const items = rail.items?.(call.state.control) ?? [];
  return ok({
    results: {
      ...railRecord(rail, call),
      contentList: pageOf(items, call.query),
      seeAllFlag: items.length > 6,
    },
    totalResults: items.length,
  });
};

const showAll = (call: Call) => {
  const items = findRail(call.query.id ?? '')?.items?.(call.state.control) ?? [];
  return ok({ contentEditorial: pageOf(items, call.query), total: items.length });
};

/** Titles that share most with the one given, else everything, the newest first. A trailer leads to its film. */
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
