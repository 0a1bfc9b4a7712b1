import { cleverTapEvents, recordEvent } from '#/analytics';
import { V3_CONTENT_TYPE, V3_FAVORITE_TYPES } from '#/constants/content';
import { getText } from '#/localisation';
import { addContentToFavourite, removeContentToFavourite } from '#/services/favourites';
import { store } from '#/store';
import { applyCustomToast, failureToast, refusalToast } from '../toasts/toast';

interface FavouriteContent {
  id?: string;
  seriesId?: string;
  contentType?: string;
  title?: string;
  /** For analytics. */
  primaryGenre?: string[];
}

const { LIVE, MOVIE, SERIES, SEASON, EPISODE } = V3_CONTENT_TYPE;

const favouriteTypes: Record<string, string> = {
  [LIVE]: V3_FAVORITE_TYPES.CHANNEL,
  [MOVIE]: V3_FAVORITE_TYPES.MOVIE,
  [SERIES]: V3_FAVORITE_TYPES.SERIES,
  [SEASON]: V3_FAVORITE_TYPES.SERIES,
  [EPISODE]: V3_FAVORITE_TYPES.SERIES,
};

/** The id under which a title is a favourite: episodes and seasons stand for their series. */
export const favouriteKey = ({ id, seriesId, contentType }: FavouriteContent) =>
  contentType === SEASON || contentType === EPISODE ? seriesId : id;

const running = new Set<string>();

/** Ignores the second press of an accidental double tap, in milliseconds. */
const SECOND_TAP = 500;

async function change(contentId: string, content: FavouriteContent) {
  const { contentType = '', title = '' } = content;
  if (store.getState().home.favouritesStatusMap[contentId]) {
    await removeContentToFavourite(contentId);
    applyCustomToast(getText('removed_to_my_list', { title }));
    return;
  }
  const favouriteType = favouriteTypes[contentType.toLowerCase()];
  if (!favouriteType) {
    refusalToast('You cannot mark this content as a favorite.', `ContentType: ${contentType}`);
    return;
  }
  await addContentToFavourite({ contentId, contentType: favouriteType });
  recordEvent(cleverTapEvents.FAVORITES, {
    ContentID: contentId,
    ContentTitle: title,
    ContentGenre: content.primaryGenre?.toString(),
  });
  applyCustomToast(getText('added_to_my_list', { title }));
}

/**
 * Puts a title or channel on the signed-in viewer's list, or takes it off, and tells the viewer. The hearts follow
 * the store at once. Presses while a change is under way are ignored.
 */
export async function toggleFavourite(content: FavouriteContent) {
  const contentId = favouriteKey(content);
  if (!contentId || running.has(contentId)) return;
  running.add(contentId);
  await Promise.all([
    change(contentId, content).catch(failureToast),
    new Promise((resolve) => setTimeout(resolve, SECOND_TAP)),
  ]);
  running.delete(contentId);
}
