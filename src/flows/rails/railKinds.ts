import { RAIL_CATEGORY, type RAIL_TYPES_V3 } from '#/constants/rails';
import platformFlags from '#/platform/flags';
import { fetchFavouriteRail } from '#/services/favourites';
import type { Source } from '#/services/fetching/pager';
import { fetchChannelData } from '#/services/guide';
import {
  fetchContentByRailIdV2,
  fetchRecommendationContentData,
  getViewAll,
} from '#/services/pages';
import type { RailData } from '#/services/readers/rail';
import type { RailItem } from '#/services/readers/railItem';
import { searchInGroup } from '#/services/search';
import { fetchContinueWatchingRailData } from '#/services/watching/positions';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { leftAt } from '#/utils/guide';

/** An answer may contain the record of the rail itself, because televisions get most of it together with the items. */
type FetchItems = (
  rail: Partial<RailData> & { id: string },
  part: { offset: number; limit: number; sortBy: string },
) => Promise<Awaited<ReturnType<Source<RailItem>>> & { rail?: RailData }>;

interface RailKind {
  fetchItems: FetchItems;
  needsAccount?: boolean;
  /** The items depend on what the viewer does, so pages fetch them again when they get the focus. */
  followsViewer?: boolean;
  isFromEngine?: boolean;
}

/** Fetches the items that the operator's editors have chosen. */
const fetchChosen: FetchItems = ({ id }, part) => fetchContentByRailIdV2({ railId: id, ...part });

/**
 * Fetches recommendations. For guests, and in rails that the backend hasn't marked for recommendations, fetches the
 * items that the editors have chosen.
 */
const fetchRecommended: FetchItems = async (rail, part) => {
  const { railType = '', railCategory, isRecommended, contentType = '' } = rail;
  const isMarked = isRecommended || railCategory === RAIL_CATEGORY.SYSTEM_GENERATED;
  if (!isMarked || !selectIsSignedIn(store.getState())) return fetchChosen(rail, part);
  const request = { contentType: contentType.toLowerCase(), useCase: railType };
  const answer = await fetchRecommendationContentData(request, part.limit);
  return { ...answer, total: answer.items.length };
};

/** The editors choose one channel for this rail. The items are its current and coming programmes. */
const fetchProgrammes: FetchItems = async (rail, part) => {
  const chosen = await fetchChosen(rail, { ...part, offset: 0, limit: 1 });
  const [channel] = chosen.items;
  if (!channel?.id) return { items: [], total: 0 };
  const { channelDay } = await fetchChannelData({ contentId: channel.id });
  const items = leftAt(Date.now(), channelDay).map((programme) => ({
    id: channel.id,
    eventId: programme.eventId ?? `${programme.eventStartUtc}`,
    title: programme.title,
    description: programme.description,
    coverImage: programme.boxCoverImage,
    startTime: programme.eventStartUtc,
    endTime: programme.eventEndUtc,
  }));
  return { ...chosen, items, total: items.length };
};

const personal = { needsAccount: true, followsViewer: true };
const recommended = { fetchItems: fetchRecommended, isFromEngine: true };

/** Where each kind of rail gets its items. Kinds that aren't listed use `fetchChosen`. */
const railKinds: Record<string, RailKind> = {
  CONTINUE_WATCHING: {
    ...personal,
    fetchItems: (_, part) => fetchContinueWatchingRailData(part),
  },
  FAVOURITE: {
    ...personal,
    // On phones this rail shows the viewer's whole list, whatever `contentType` says.
    fetchItems: ({ contentType }, part) =>
      fetchFavouriteRail({ ...part, contentTypes: platformFlags.isTV ? contentType : '' }),
  },
  LIVE_FAVOURITE: {
    ...personal,
    fetchItems: ({ contentType }, part) =>
      fetchFavouriteRail({ ...part, contentTypes: contentType || 'LIVE' }),
  },
  LANGUAGE_BASED: { ...recommended, followsViewer: true },
  GENERIC_BASED: { ...recommended, followsViewer: true },
  GENRE_BASED: { ...recommended, followsViewer: true },
  TOP_20_MOVIES: recommended,
  TOP_20_SERIES: recommended,
  GENRE: {
    // The genres were sent together with the rail. Only the "View all" page has to fetch them.
    fetchItems: async ({ id, contentEditorial: genres }, part) =>
      genres ? { items: genres, total: genres.length } : getViewAll({ id, ...part }),
  },
  CHANNEL_RAIL: { fetchItems: platformFlags.isTV ? fetchProgrammes : fetchChosen },
  SEARCH_RAIL: {
    // The id of this rail is the text that the viewer searched for.
    fetchItems: ({ id, contentType = '' }, { offset }) => searchInGroup(contentType, id, offset),
  },
} satisfies Partial<Record<keyof typeof RAIL_TYPES_V3, RailKind>>;

export const railKindOf = ({ railType = '' }: Partial<RailData>): RailKind =>
  railKinds[railType] ?? { fetchItems: fetchChosen };

export function itemsOf(rail: Partial<RailData>, sortBy = '') {
  const { fetchItems, needsAccount } = railKindOf(rail);
  return async (offset: number, limit: number): ReturnType<FetchItems> => {
    const { id } = rail;
    const isEmpty = !id || (needsAccount && !selectIsSignedIn(store.getState()));
    return isEmpty
      ? { items: [], total: 0 }
      : fetchItems({ ...rail, id }, { offset, limit, sortBy });
  };
}
