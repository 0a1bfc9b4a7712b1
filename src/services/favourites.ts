import { store } from '#/store';
import { addFavourites, addManyFavourites, removeFavourite } from '#/store/home';
import { selectProfileId } from '#/store/selectors';
import { apiConstants } from './endpoints';
import { envConfig } from './environment';
import type { ApiEnvelope } from './failures';
import { itemPage, toRailItems } from './readers/railItem';
import { flag, record } from './readers/reading';
import {
  accepted,
  deleteRequestAuthenticated,
  getRequestAuthenticated,
  postRequestAuthenticated,
} from './requests';

/** Resolves once the service has answered all changes so far. */
let changesAreAnswered: Promise<unknown> = Promise.resolve();

/**
 * Waits for unanswered changes, because the list could still lack them.
 *
 * Always requests the list from its beginning and skips the first `offset` entries of the response, because some
 * backends count an offset in titles and others in pages.
 */
export async function fetchFavouriteRail({ offset = 0, limit = 10, contentTypes = '' } = {}) {
  await changesAreAnswered;
  const answer: ApiEnvelope & { seeAllFlag?: unknown } = await accepted(
    getRequestAuthenticated(apiConstants.GET_FAVOURITES, {
      params: { offset: 0, limit: offset + limit, contentTypes },
    }),
  );
  return itemPage(toRailItems(answer.data).slice(offset), answer.count, answer.seeAllFlag);
}

/** Favourites belong to a profile, so the key contains the profile's id. */
const keyOf = (contentId: string) => `${selectProfileId(store.getState())} ${contentId}`;

/** `changeCount` after each favourite's last change. Responses to requests from before that change are outdated. */
const lastChange = new Map<string, number>();
let changeCount = 0;

/** Phones get a flag for each id. Televisions get a single flag, so they have to ask about each id separately. */
async function fetchFlags(contentIds: string[]): Promise<Record<string, boolean>> {
  const { data } = await accepted(
    getRequestAuthenticated<object | boolean>(apiConstants.CHECK_IF_FAVOURITE, {
      params: { ids: contentIds.join(','), region: envConfig.region },
    }),
  );
  const single = flag(data);
  if (single === undefined) {
    return Object.fromEntries(Object.entries(data ?? {}).map(([id, sent]) => [id, !!flag(sent)]));
  }
  const [contentId = '', ...others] = contentIds;
  if (others.length === 0) return { [contentId]: single };
  const flags = await Promise.all(contentIds.map((id) => fetchFlags([id])));
  return Object.assign({}, ...flags);
}

/** Updates the store, except for favourites that the viewer has changed while the request was pending. */
export async function getFavouriteByIds(contentIds: string[]) {
  const countBefore = changeCount;
  const flags = await fetchFlags(contentIds);
  const known = contentIds.filter((id) => (lastChange.get(keyOf(id)) ?? 0) <= countBefore);
  store.dispatch(addManyFavourites(Object.fromEntries(known.map((id) => [id, !!flags[id]]))));
  return flags;
}

export async function checkIfContentMarkedFavourite(contentId: string) {
  return !!(await getFavouriteByIds([contentId]))[contentId];
}

/** An optimistic update: the store changes at once, and is rolled back if the request fails. */
async function setFavourite(
  contentId: string,
  isFavourite: boolean,
  call: () => Promise<ApiEnvelope>,
) {
  const key = keyOf(contentId);
  const show = (flag: boolean) =>
    store.dispatch(flag ? addFavourites({ [contentId]: true }) : removeFavourite(contentId));
  show(isFavourite);
  // Until the change is saved, all responses about this favourite are outdated.
  lastChange.set(key, Number.POSITIVE_INFINITY);
  try {
    // On success, phones may get only `data`, and televisions only `status: true`.
    const answer = accepted(
      call(),
      ({ status, data }) => status === true || (status !== false && !!data),
    );
    changesAreAnswered = Promise.allSettled([changesAreAnswered, answer]);
    await answer;
  } catch (failure) {
    // After a change of profile, the store contains other favourites, so there is nothing to roll back.
    if (key === keyOf(contentId)) show(!isFavourite);
    throw failure;
  } finally {
    changeCount += 1;
    lastChange.set(key, changeCount);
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

const toOpinion = record<{ like?: boolean; dislike?: boolean }>({ like: flag, dislike: flag });

export async function checkIfContentIsLiked(contentId: string, contentType: string) {
  const { data } = await accepted(
    getRequestAuthenticated(apiConstants.GET_LIKE_DISLIKE_BY_CONTENT_ID(contentId), {
      params: { contentType },
    }),
  );
  return toOpinion(data);
}

/** `actionType` is one of `LIKE_UNLIKE_IDENTIFIER`. */
export const likeUnlikeContent = (body: { contentId: string; actionType: string }) =>
  accepted(postRequestAuthenticated(apiConstants.SET_LIKE_DISLIKE, body));
