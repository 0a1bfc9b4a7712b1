import { RAIL_CATEGORY, RAIL_TYPES_V3 } from '#/constants/rails';
import platformFlags from '#/platform/flags';
import { fetchFavouriteRail } from '#/services/favourites';
import type { Source } from '#/services/fetching/pager';
import {
  fetchContentByRailIdV2,
  fetchRecommendationContentData,
  getViewAll,
} from '#/services/pages';
import type { RailData } from '#/services/records/rail';
import type { RailItem } from '#/services/records/railItem';
import { searchInGroup } from '#/services/search';
import { fetchContinueWatchingRailData } from '#/services/watching/positions';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

const { FAVOURITE, LIVE_FAVOURITE, CONTINUE_WATCHING, GENRE, ...types } = RAIL_TYPES_V3;

const ofTypes =
  (...listed: string[]) =>
  ({ railType = '' }: Partial<RailData>) =>
    listed.includes(railType);

/** Rails that only signed-in viewers have. */
export const isOwnRail = ofTypes(FAVOURITE, LIVE_FAVOURITE, CONTINUE_WATCHING);

const tasteTypes = [types.LANGUAGE_BASED, types.GENERIC_BASED, types.GENRE_BASED];

/** Rails that what the viewer does may change. */
export const followsViewer = ofTypes(FAVOURITE, LIVE_FAVOURITE, CONTINUE_WATCHING, ...tasteTypes);

/** Rails that the recommendation engine fills. */
export const isEngineRail = ofTypes(...tasteTypes, types.TOP_20_MOVIES, types.TOP_20_SERIES);

/** What the recommendation engine finds for the viewer is one page long. */
async function askEngine({ railType = '', contentType }: Partial<RailData>, limit: number) {
  const answer = await fetchRecommendationContentData(
    { contentType: contentType?.toLowerCase() ?? '', useCase: railType },
    limit,
  );
  return { ...answer, total: answer.items.length };
}

const nothing = { items: [], total: 0 };

/** Where the items of a rail come from, by its type and whether the viewer is signed in. */
export function railSource(rail: Partial<RailData>, sortBy = ''): Source<RailItem> {
  const { id, railType, railCategory, isRecommended, contentType = '' } = rail;
  return async (offset, limit) => {
    const isSignedIn = selectIsSignedIn(store.getState());
    if (!id || (isOwnRail(rail) && !isSignedIn)) return nothing;
    if (railType === FAVOURITE) {
      // On phones it holds the whole list.
      const contentTypes = platformFlags.isTV ? contentType : '';
      return fetchFavouriteRail({ offset, limit, contentTypes });
    }
    if (railType === LIVE_FAVOURITE) {
      return fetchFavouriteRail({ offset, limit, contentTypes: contentType || 'LIVE' });
    }
    if (railType === CONTINUE_WATCHING) return fetchContinueWatchingRailData({ offset, limit });
    // What was searched for is all the id that it has.
    if (railType === types.SEARCH_RAIL) return searchInGroup(contentType, id, offset);
    if (railType === GENRE) return getViewAll({ id, offset, limit, sortBy });
    const byEngine = isRecommended || railCategory === RAIL_CATEGORY.SYSTEM_GENERATED;
    if (isSignedIn && byEngine && isEngineRail(rail)) return askEngine(rail, limit);
    return fetchContentByRailIdV2({ railId: id, offset, limit, sortBy });
  };
}
