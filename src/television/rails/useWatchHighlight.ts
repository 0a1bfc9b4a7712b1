import { V3_CONTENT_TYPE } from '#/constants/content';
import { type Opener, openContent } from '#/flows/openContent';
import { usePaidGate } from '#/flows/subscription';
import { useAppNavigation } from '#/navigation/params';
import { fetchContentData } from '#/services/content';
import { useOneCall } from '#/services/fetching/oneCall';
import type { RailItem } from '#/services/records/railItem';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

/** Handles the play button of the highlights. Viewers who haven't paid for a film are asked instead. */
export function useWatchHighlight(opener: Opener) {
  const navigation = useAppNavigation();
  const gate = usePaidGate({ tvodSource: 'home' });
  const { run, isBusy } = useOneCall();

  /** On televisions, highlights have no offers, so the details of the film are fetched. */
  async function mayPlay({ id: contentId, contentType }: RailItem) {
    const isGuest = !selectIsSignedIn(store.getState());
    if (isGuest || contentType !== V3_CONTENT_TYPE.MOVIE) return true;
    // If the details can't be fetched, the player opens and tells the viewer.
    const film = await fetchContentData({ contentId, contentType }).catch(() => undefined);
    return !film || gate.admits(film);
  }

  const watch = (item: RailItem) =>
    run(async () => {
      const isAdmitted = await mayPlay(item);
      if (isAdmitted && navigation.isFocused()) {
        openContent({ ...item, fromHeroBanner: true }, opener);
      }
    });

  return { watch, isBusy };
}
