import { store } from '#/store';
import { addFavourites, addManyFavourites, removeFavourite } from '#/store/home';
import { selectProfileId } from '#/store/selectors';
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

export async function fetchFavouriteRail({ offset = 0, limit = 10, contentTypes = '' } = {}) {
  const answer: ApiEnvelope & { seeAllFlag?: unknown } = await accepted(
    getRequestAuthenticated(apiConstants.GET_FAVOURITES, {
      params: { offset, limit, contentTypes },
    }),
  );
  return itemPage(toRailItems(answer.data), answer.count, answer.seeAllFlag);
}

/** Identifies a heart: each profile has its own. */
const heartOf = (contentId: string) => `${selectProfileId(store.getState())} ${contentId}`;

/**
 * By content id, the value of `changes` after the viewer last pressed the heart, `Infinity` while that request is
 * pending. `getFavouriteByIds` uses it to ignore answers that are older than the press.
 */
const changedAt = new Map<string, number>();
let changes = 0;

/** Fetches which titles are favourites, and updates the store except where the viewer has pressed a heart meanwhile. */
export async function getFavouriteByIds(contentIds: string[]) {
  const askedAt = changes;
  const { data } = await accepted(
    getRequestAuthenticated<Record<string, boolean> | null>(apiConstants.CHECK_IF_FAVOURITE, {
      params: { ids: contentIds.join(','), region: envConfig.region },
    }),
  );
  const known = contentIds.filter((id) => (changedAt.get(heartOf(id)) ?? 0) <= askedAt);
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
  const heart = heartOf(contentId);
  const show = (flag: boolean) =>
    store.dispatch(flag ? addFavourites({ [contentId]: true }) : removeFavourite(contentId));
  show(isFavourite);
  changedAt.set(heart, Number.POSITIVE_INFINITY);
  try {
    // On success, phones may get only `data`, and televisions only `status: true`.
    await accepted(call(), ({ status, data }) => status === true || (status !== false && !!data));
  } catch (failure) {
    // By now the store may hold the hearts of another profile.
    if (heart === heartOf(contentId)) show(!isFavourite);
    throw failure;
  } finally {
    changes += 1;
    changedAt.set(heart, changes);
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
