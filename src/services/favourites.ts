import { store } from '#/store';
import { addFavourites, addManyFavourites, removeFavourite } from '#/store/home';
import { apiConstants } from './endpoints';
import { envConfig } from './environment';
import type { ApiEnvelope } from './failures';
import type { ItemPage, RailItem } from './pages';
import {
  accepted,
  deleteRequestAuthenticated,
  getRequestAuthenticated,
  postRequestAuthenticated,
} from './requests';

/** The viewer's favourites; `offset` counts the items already loaded. */
export async function fetchFavouriteRail({
  offset = 0,
  limit = 10,
  contentTypes = '',
} = {}): Promise<ItemPage> {
  const { data, count, seeAllFlag } = (await accepted(
    getRequestAuthenticated<RailItem[]>(apiConstants.GET_FAVOURITES, {
      params: { offset, limit, contentTypes },
    }),
  )) as ApiEnvelope<RailItem[]> & { seeAllFlag?: boolean };
  return { items: data ?? [], total: count ?? 0, seeAllFlag: !!seeAllFlag };
}

/** Which of these are favourites, as a record from id to flag that the store keeps as well. */
export async function getFavouriteByIds(contentIds: string[]) {
  const { data } = await accepted(
    getRequestAuthenticated<Record<string, boolean> | null>(apiConstants.CHECK_IF_FAVOURITE, {
      params: { ids: contentIds.join(','), region: envConfig.region },
    }),
  );
  store.dispatch(addManyFavourites(data));
  return data ?? {};
}

export async function checkIfContentMarkedFavourite(contentId: string) {
  if (store.getState().home.favouritesStatusMap[contentId]) return true;
  return !!(await getFavouriteByIds([contentId]))[contentId];
}

/** The heart changes at once, and back when the service refuses. */
async function setFavourite(
  contentId: string,
  isFavourite: boolean,
  call: () => Promise<ApiEnvelope>,
) {
  const show = (flag: boolean) =>
    store.dispatch(flag ? addFavourites({ [contentId]: true }) : removeFavourite(contentId));
  show(isFavourite);
  try {
    await accepted(call(), ({ status, data }) => status !== false && !!data);
  } catch (failure) {
    show(!isFavourite);
    throw failure;
  }
}

/** `contentType` is one of `V3_FAVORITE_TYPES`. */
export const addContentToFavourite = (params: { contentId: string; contentType: string }) =>
  setFavourite(params.contentId, true, () =>
    postRequestAuthenticated(apiConstants.SET_FAVOURITES, params),
  );

export const removeContentToFavourite = (contentId: string) =>
  setFavourite(contentId, false, () =>
    deleteRequestAuthenticated(apiConstants.REMOVE_FAVOURITE(contentId)),
  );

export async function checkIfContentIsLiked(contentId: string, contentType: string) {
  const { data } = await accepted(
    getRequestAuthenticated<{ like?: boolean; dislike?: boolean }>(
      apiConstants.GET_LIKE_DISLIKE_BY_CONTENT_ID(contentId),
      { params: { contentType } },
    ),
  );
  return data ?? {};
}

/** `actionType` is one of `LIKE_UNLIKE_IDENTIFIER`. */
export const likeUnlikeContent = (body: { contentId: string; actionType: string }) =>
  accepted(postRequestAuthenticated(apiConstants.SET_LIKE_DISLIKE, body));
