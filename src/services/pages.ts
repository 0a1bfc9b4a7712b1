import { store } from '#/store';
import type { GenreGroups, Offer } from '#/store/records';
import { selectCurrentProfile, selectSubscriber } from '#/store/selectors';
import { apiConstants } from './endpoints';
import type { EpgEvent } from './records/channel';
import { accepted, sendGetRequest, sendPostRequest } from './requests';

/** One title, channel or link of a rail. */
export interface RailItem {
  id?: string;
  contentId?: string;
  title?: string;
  contentType?: string;
  channelType?: string;
  customMobileBannerImage?: string;
  customWebBannerImage?: string;
  customCircularImage?: string;
  posterImage?: string;
  coverImage?: string;
  boxCoverImage?: string;
  thumbnailImage?: string;
  images?: { type?: string; url?: string }[];
  seriesId?: string;
  seasonId?: string;
  episodeId?: string;
  seasonNumber?: number;
  episodeNumber?: number;
  /** Seconds watched. */
  watchDuration?: number;
  duration?: number;
  description?: string;
  channelId?: string;
  categoryId?: string;
  /** The programme on air, in epoch milliseconds. */
  startDate?: number;
  endDate?: number;
  startTime?: number;
  endTime?: number;
  content?: { currentEpg?: EpgEvent; coverImage?: string; posterImage?: string };

  // Slides of the hero carousel and of promotional banners
  bannerTitle?: string;
  mobileBannerImage?: string;
  smallScreenImageUrl?: string;
  largeScreenImageUrl?: string;
  promotionalCustomContent?: { promotionalTVImage?: string; redirectionType?: string };
  isPremium?: boolean;
  releaseYear?: string | number;
  primaryGenre?: string[];
  secondaryGenre?: string[];
  genres?: GenreGroups;
  rating?: string;
  offers?: Offer[];
  redirectionType?: string;
  redirectionUrl?: string;
}

export interface RailRecord {
  id: string;
  title?: string;
  defaultTitle?: string;
  name?: string;
  /** One of `RAIL_TYPES_V3`. */
  railType?: string;
  /** "SYSTEM_GENERATED" for a rail of the recommendation engine. */
  railCategory?: string;
  contentType?: string;
  contentSubType?: string | string[];
  isRecommended?: boolean;
  isContinueWatchingRail?: boolean;
  liveType?: string;
  /** One of `ORIENTATIONS`. */
  orientation?: string;
  /** One of `CARD_SIZE`. */
  cardSize?: string;
  seeAllLayout?: string;
  /** The items that came with the page. */
  contentEditorial?: RailItem[];
  /** Pictures behind a themed rail. */
  smallScreenImageUrl?: string;
  largeScreenImageUrl?: string;
  autoScroll?: boolean;
  /** Seconds that a slide stays. */
  scrollingTime?: number;
  redirectionType?: string;
}

interface Page {
  results?: RailRecord[];
  totalResults?: number;
}

/** The rails of a page; of a sports category when `linkId` names one and `pageCategoryId` its page. */
export async function fetchDataByLinkId(
  linkId: string,
  {
    offset = 0,
    limit = 10,
    pageCategoryId,
  }: { offset?: number; limit?: number; pageCategoryId?: string } = {},
) {
  const { data } = await accepted(
    sendGetRequest<Page>(apiConstants.HOME_BY_LINK_ID_RAIL(linkId), {
      params: { limit, offset, pageCategoryId },
    }),
  );
  return { results: data?.results ?? [], totalResults: data?.totalResults ?? 0 };
}

/** What every source of a rail's items answers with. `total` counts the items of all pages. */
export interface ItemPage<Item = RailItem> {
  items: Item[];
  total: number;
  seeAllFlag: boolean;
}

interface ItemQuery {
  offset?: number;
  limit?: number;
  /** One of `SEE_ALL_FILTERS`. */
  sortBy?: string;
}

/** The items of a rail. */
export async function fetchContentByRailIdV2({
  railId,
  offset = 0,
  limit = 10,
  sortBy = 'recommended',
}: ItemQuery & { railId: string }): Promise<ItemPage> {
  const { data } = await accepted(
    sendGetRequest<{
      results?: { contentList?: RailItem[]; seeAllFlag?: boolean };
      totalResults?: number;
    }>(apiConstants.HOME_CONTENT_BY_RAIL_ID(railId), { params: { offset, limit, sort: sortBy } }),
  );
  return {
    items: data?.results?.contentList ?? [],
    total: data?.totalResults ?? 0,
    seeAllFlag: !!data?.results?.seeAllFlag,
  };
}

/** The titles of a genre. */
export async function getViewAll({
  id,
  offset = 0,
  limit = 10,
  sortBy,
}: ItemQuery & { id: string }): Promise<ItemPage> {
  const { data } = await accepted(
    sendGetRequest<{ contentEditorial?: RailItem[]; total?: number }>(apiConstants.VIEW_ALL, {
      params: { id, limit, offset, sort: sortBy || 'RECOMMENDED' },
    }),
  );
  return { items: data?.contentEditorial ?? [], total: data?.total ?? 0, seeAllFlag: false };
}

export interface RecommendationRequest {
  contentType: string;
  contentId?: string;
  genres?: string[];
  languages?: string[];
  /** The rail's type, "SEARCH_BASED" beside a search, or nothing beside a title. */
  useCase: string;
}

/** What the recommendation engine finds for a viewer, a title or a search. */
export async function fetchRecommendationContentData(
  { genres = [], languages = [], ...wanted }: RecommendationRequest,
  limit = 20,
): Promise<ItemPage> {
  const state = store.getState();
  const subscriber = selectSubscriber(state);
  const profileId = selectCurrentProfile(state)?.profileId ?? subscriber?.defaultProfileId;
  const body = {
    subscriberId: subscriber?.customerId,
    profileId: profileId?.toString(),
    genres,
    languages,
    ...wanted,
  };
  const { data } = await accepted(
    sendPostRequest<{ results?: RailItem[]; totalResults?: number; seeAllFlag?: boolean }>(
      apiConstants.CONTENT_RECOMMENDATION_DATA,
      body,
      { params: { limit, offset: 0 } },
    ),
  );
  return {
    items: data?.results ?? [],
    total: data?.totalResults ?? 0,
    seeAllFlag: !!data?.seeAllFlag,
  };
}
