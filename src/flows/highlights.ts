import { useCallback, useState } from 'react';
import { failureToast } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { useAppNavigation, type WantedTitle } from '#/navigation/params';
import { fetchContentData } from '#/services/content';
import { getFavouriteByIds } from '#/services/favourites';
import { useOneCall } from '#/services/fetching/oneCall';
import { useInFront } from '#/services/fetching/refresh';
import type { RailItem } from '#/services/readers/railItem';
import { store, useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import type { Content } from './openContent';
import { usePaidGate } from './subscription';

/**
 * Updates the hearts of the items each time the page gets the focus, because other pages and devices may have changed
 * them. Televisions send a request for each item, so they don't repeat this while the page stays open.
 */
export function useFavouriteFlags(items: RailItem[]) {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  useInFront(
    useCallback(() => {
      const ids = items.map(({ id }) => id).filter(Boolean);
      if (isSignedIn && ids.length > 0) getFavouriteByIds(ids).catch(() => {});
    }, [isSignedIn, items]),
    { repeats: false },
  );
}

/**
 * Films play at once, so it has to be known what they cost. Services may leave out the `offers` of highlights, not only of
 * free ones: the details of the film have them. Other titles open on their page, which asks again.
 */
async function findOffers({ id, contentType = '', offers }: RailItem): Promise<WantedTitle> {
  const title = { contentId: id, contentType, offers };
  const isKnown = !!offers?.length || contentType !== V3_CONTENT_TYPE.MOVIE;
  return isKnown ? title : fetchContentData(title);
}

/**
 * Handles the play button of the highlights. If the viewer has to pay first, they are asked to, and nothing opens. Pages
 * have to render `sheet`, the dialog that asks them.
 */
export function useWatchHighlight(open: (content: Content) => void) {
  const navigation = useAppNavigation();
  const gate = usePaidGate({ tvodSource: 'home' });
  const question = useOneCall();
  const [wanted, setWanted] = useState<RailItem>();

  const watch = (item: RailItem) =>
    question.run(async () => {
      setWanted(item);
      try {
        const isGuest = !selectIsSignedIn(store.getState());
        const isAdmitted = isGuest || (await gate.admits(await findOffers(item)));
        // Opens nothing if the viewer has left the page during the requests.
        if (isAdmitted && navigation.isFocused()) open({ ...item, fromHeroBanner: true });
      } catch (failure) {
        failureToast(failure);
      }
    });

  const isBusy = question.isBusy || gate.isBusy;
  return { watch, busyItem: isBusy ? wanted : undefined, sheet: gate.sheet };
}
