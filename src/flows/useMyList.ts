/*
 * Gives a title's favourite button its state and its press handler. The state is read from the
 * store's status map by content id, and `press` builds one record that goes to `toggleFavourite`
 * for a signed-in viewer or to `signInFor` for a guest.
 */
import { useCallback } from 'react';
import { toggleFavourite } from '#/components';
import type { SoldTitle } from '#/navigation/params';
import { checkIfContentMarkedFavourite } from '#/services/favourites';
import { useInFront } from '#/services/fetching/refresh';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { signInFor } from './signInFor';

export interface Listed extends SoldTitle {
  title?: string;
  /** For analytics. */
  genres?: string[];
  /** Name of the page. Analytics reports it when a guest presses the button and has to sign in. */
  fromScreen?: string;
}

export function useMyList({ contentId, contentType, title, genres, fromScreen }: Listed) {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const isFavourite = useAppSelector(({ home }) => !!home.favouritesStatusMap[contentId]);

  useInFront(
    useCallback(() => {
      // A failed check is dropped, so the button goes on showing what the store holds.
      if (isSignedIn) checkIfContentMarkedFavourite(contentId).catch(() => {});
    }, [contentId, isSignedIn]),
  );

  const press = () => {
    const favourite = { id: contentId, contentType, title, primaryGenre: genres };
    if (isSignedIn) toggleFavourite(favourite);
    else signInFor({ favourite }, fromScreen);
  };
  // For a guest the button is off, whatever the map holds for this id.
  return { isOn: isSignedIn && isFavourite, press };
}
