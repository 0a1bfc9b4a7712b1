import { cleverTapEvents, recordEvent } from '#/analytics';
import { V3_CONTENT_TYPE, V3_FAVORITE_TYPES } from '#/constants/content';
import { getText } from '#/localisation';
import { addContentToFavourite, removeContentToFavourite } from '#/services/favourites';
import type { RailItem } from '#/services/readers/railItem';
import { store } from '#/store';
import { applyCustomToast, failureToast, refusalToast } from '../toasts/toast';

type FavouriteContent = Pick<RailItem, 'id' | 'contentType' | 'title' | 'primaryGenre'>;

const { LIVE, RADIO, MOVIE, SERIES } = V3_CONTENT_TYPE;

const favouriteTypes: Record<string, string> = {
  [LIVE]: V3_FAVORITE_TYPES.CHANNEL,
  [RADIO]: V3_FAVORITE_TYPES.CHANNEL,
  [MOVIE]: V3_FAVORITE_TYPES.MOVIE,
  [SERIES]: V3_FAVORITE_TYPES.SERIES,
};

const running = new Set<string>();

/** Milliseconds in which a second press counts as an accidental double tap and is ignored. */
const SECOND_TAP = 500;

async function change({
  id: contentId,
  contentType = '',
  title = '',
  primaryGenre,
}: FavouriteContent) {
  if (store.getState().home.favouritesStatusMap[contentId]) {
    await removeContentToFavourite(contentId);
    applyCustomToast(getText('removed_to_my_list', { title }));
    return;
  }
  const favouriteType = favouriteTypes[contentType];
  if (!favouriteType) {
    refusalToast('You cannot mark this content as a favorite.', `ContentType: ${contentType}`);
    return;
  }
  await addContentToFavourite({ contentId, contentType: favouriteType });
  recordEvent(cleverTapEvents.FAVORITES, {
    ContentID: contentId,
    ContentTitle: title,
    ContentGenre: primaryGenre?.toString(),
  });
  applyCustomToast(getText('added_to_my_list', { title }));
}

/**
 * Ignores further calls for the same content during the request, and for at least `SECOND_TAP` milliseconds, because
 * the second press of a double tap would undo the first.
 */
export async function toggleFavourite(content: FavouriteContent) {
  const { id } = content;
  if (running.has(id)) return;
  running.add(id);
  await Promise.all([
    change(content).catch(failureToast),
    new Promise((resolve) => setTimeout(resolve, SECOND_TAP)),
  ]);
  running.delete(id);
}
