import { store } from '#/store';
import { selectProfileId, selectSubscriber } from '#/store/selectors';
import { apiConstants } from './endpoints';
import { toGenres, toRail } from './readers/rail';
import { itemPage, toRailItems } from './readers/railItem';
import { list, number } from './readers/reading';
import { accepted, sendGetRequest, sendPostRequest } from './requests';

/**
 * Fetches the rails of the page `linkId`. For the page of a sport, `linkId` is the id of the sport's category and
 * `pageCategoryId` the id of the sport.
 */
export async function fetchDataByLinkId(
  linkId: string,
  {
    offset = 0,
    limit = 10,
    pageCategoryId,
  }: { offset?: number; limit?: number; pageCategoryId?: string } = {},
) {
  const { data } = await accepted(
    sendGetRequest<{ results?: unknown; totalResults?: unknown }>(
      apiConstants.HOME_BY_LINK_ID_RAIL(linkId),
      { params: { limit, offset, pageCategoryId } },
    ),
  );
  return {
    results: list(toRail)(data?.results) ?? [],
    totalResults: number(data?.totalResults) ?? 0,
  };
}

interface ItemQuery {
  offset?: number;
  limit?: number;
  /** One of `SEE_ALL_FILTERS`. */
  sortBy?: string;
}

export async function fetchContentByRailIdV2({
  railId,
  offset = 0,
  limit = 10,
  sortBy = 'recommended',
}: ItemQuery & { railId: string }) {
  const { data } = await accepted(
    sendGetRequest<{
      results?: { contentList?: unknown; seeAllFlag?: unknown; seeAll?: unknown };
      totalResults?: unknown;
    }>(apiConstants.HOME_CONTENT_BY_RAIL_ID(railId), { params: { offset, limit, sort: sortBy } }),
  );
  const { contentList, seeAllFlag, seeAll } = data?.results ?? {};
  return {
    ...itemPage(toRailItems(contentList), data?.totalResults, seeAllFlag, seeAll),
    /** Televisions get the heading and the looks of the rail here, phones with the page. */
    rail: toRail(data?.results),
  };
}

/** Fetches the genres of a genre rail for its "View all" page. Other rails use `fetchContentByRailIdV2`. */
export async function getViewAll({
  id,
  offset = 0,
  limit = 10,
  sortBy,
}: ItemQuery & { id: string }) {
  const { data } = await accepted(
    sendGetRequest<{ contentEditorial?: unknown; total?: unknown }>(apiConstants.VIEW_ALL, {
      params: { id, limit, offset, sort: sortBy || 'RECOMMENDED' },
    }),
  );
  return itemPage(toGenres(data?.contentEditorial), data?.total);
}

export interface RecommendationRequest {
  contentType: string;
  contentId?: string;
  genres?: string[];
  languages?: string[];
  /** The type of the rail that shows the recommendations. Empty on the page of a film or series. */
  useCase: string;
}

export async function fetchRecommendationContentData(
  { genres = [], languages = [], ...wanted }: RecommendationRequest,
  limit = 20,
) {
  const state = store.getState();
  const subscriber = selectSubscriber(state);
  const profileId = selectProfileId(state);
  const body = {
    subscriberId: subscriber?.customerId,
    profileId,
    genres,
    languages,
    ...wanted,
  };
  const { data } = await accepted(
    sendPostRequest<{ results?: unknown; totalResults?: unknown; seeAllFlag?: unknown }>(
      apiConstants.CONTENT_RECOMMENDATION_DATA,
      body,
      { params: { limit, offset: 0 } },
    ),
  );
  return itemPage(toRailItems(data?.results), data?.totalResults, data?.seeAllFlag);
}
