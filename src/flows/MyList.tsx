import { useEffect } from 'react';
import { toggleFavourite } from '#/components';
import { Action } from '#/components/titlePage';
import { useText } from '#/localisation';
import type { SoldTitle } from '#/navigation/params';
import { checkIfContentMarkedFavourite } from '#/services/favourites';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { signInFor } from './signInFor';

interface MyListProps extends SoldTitle {
  title?: string;
  /** For analytics. */
  genres?: string[];
  /** The page, when it offers the list to guests too: they sign in first. */
  fromScreen?: string;
}

/** Puts a title or channel on the viewer's list, or takes it off. */
export function MyList({ contentId, contentType, title, genres, fromScreen }: MyListProps) {
  const text = useText();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const isFavourite = useAppSelector(({ home }) => !!home.favouritesStatusMap[contentId]);

  useEffect(() => {
    if (isSignedIn) checkIfContentMarkedFavourite(contentId).catch(() => {});
  }, [contentId, isSignedIn]);

  const press = () => {
    const favourite = { id: contentId, contentType, title, primaryGenre: genres };
    if (isSignedIn) toggleFavourite(favourite);
    else signInFor({ favourite }, fromScreen);
  };
  return (
    <Action icon="Heart" label={text('my_List')} isOn={isSignedIn && isFavourite} onPress={press} />
  );
}
