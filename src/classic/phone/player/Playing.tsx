import { useEffect } from 'react';
import { lazyPage } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { openPage } from '#/navigation/navigationRef';
import { leavePlayerResult, takePlayerResult } from '#/navigation/openPlayer';
import { useRouteParams } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { store } from '#/store';
import { setSafeToFetchCWHistory } from '#/store/miscellaneous';
import { PartsContext, type PlayerParts } from './parts';
import { Shell } from './Shell';

/** Does what the pages do that open today's player: this one is opened by none. */
function useOpener() {
  const seriesId = useRouteParams<'FullScreenNewPlayer'>().place?.series.contentId;
  useEffect(() => {
    // Pages wait for the next report of where the viewer is.
    store.dispatch(setSafeToFetchCWHistory(false));
    return () => {
      const result = takePlayerResult();
      if (!result || !seriesId) return;
      // The next episode has to be paid for: the page of its series asks.
      leavePlayerResult(result);
      openPage(routeNames.DETAILS_PAGE, {
        contentId: seriesId,
        contentType: V3_CONTENT_TYPE.SERIES,
      });
    };
  }, [seriesId]);
}

/** The earlier player at work: today's with other looks. */
function EarlierPlayer({ parts }: { parts: PlayerParts }) {
  useOpener();
  return (
    <PartsContext value={parts}>
      <parts.VodPlayerScreen Shell={Shell} playsEveryBreak />
    </PartsContext>
  );
}

export const Playing = lazyPage(
  async () => {
    const { parts } = await import('#/player/players');
    return () => <EarlierPlayer parts={parts} />;
  },
  { isBlack: true },
);
