import { store } from '#/store';
import { addFavourites, addManyFavourites, removeFavourite } from '#/store/home';
import { apiConstants } from './endpoints';
import { envConfig } from './environment';
import type { ApiEnvelope } from './failures';
import { itemPage, toRailItems } from './records/railItem';
import {
  accepted,
  deleteRequestAuthenticated,
  getRequestAuthenticated,
  postRequestAuthenticated,
} from './requests';

/** The viewer's favourites; `offset` counts the items already loaded. */
export async function fetchFavouriteRail({ offset = 0, limit = 10, contentTypes = '' } = {}) {
  const answer: ApiEnvelope & { seeAllFlag?: unknown } = await accepted(
    getRequestAuthenticated(apiConstants.GET_FAVOURITES, {
      params: { offset, limit, contentTypes },
    }),
  );
  return itemPage(toRailItems(answer.data), answer.count, answer.seeAllFlag);
}

/**
 * The number of the last change of each heart, `Infinity` while its request is pending: older answers don't overwrite
 * it.
 */
const changedAt = new Map<string, number>();
let changes = 0;

/** Which of these are favourites, as a record from id to flag. The store follows it, except for newer changes. */
export async function getFavouriteByIds(contentIds: string[]) {
  const askedAt = changes;
  const { data } = await accepted(
    getRequestAuthenticated<Record<string, boolean> | null>(apiConstants.CHECK_IF_FAVOURITE, {
      params: { ids: contentIds.join(','), region: envConfig.region },
    }),
  );
  const known = contentIds.filter((id) => (changedAt.get(id) ?? 0) <= askedAt);
  store.dispatch(addManyFavourites(Object.fromEntries(known.map((id) => [id, !!data?.[id]]))));
  return data ?? {};
}

export async function checkIfContentMarkedFavourite(contentId: string) {
  return !!(await getFavouriteByIds([contentId]))[contentId];
}

/** An optimistic update: the heart changes at once, and is rolled back when the service refuses. */
async function setFavourite(
  contentId: string,
  isFavourite: boolean,
  call: () => Promise<ApiEnvelope>,
) {
  const show = (flag: boolean) =>
    store.dispatch(flag ? addFavourites({ [contentId]: true }) : removeFavourite(contentId));
  show(isFavourite);
  changedAt.set(contentId, Number.POSITIVE_INFINITY);
  try {
    // Phones are told what was changed, televisions just that it was.
    await accepted(call(), ({ status, data }) => status === true || (status !== false && !!data));
  } catch (failure) {
    show(!isFavourite);
    throw failure;
  } finally {
    changes += 1;
    changedAt.set(contentId, changes);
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
