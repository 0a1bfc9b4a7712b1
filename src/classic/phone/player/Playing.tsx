import { useEffect } from 'react';
import { lazyPage } from '#/components';
import { openPage } from '#/navigation/navigationRef';
import { leavePlayerResult, takePlayerResult } from '#/navigation/openPlayer';
import { type PlayerParams, useRouteParams } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { store } from '#/store';
import { updateCwBackPress } from '#/store/miscellaneous';
import { PartsContext } from './parts';
import { Shell } from './Shell';

/** What `openPlayer` and a title's page do for today's player. */
function useReturn() {
  const { seriesId: contentId } = useRouteParams<'FullScreenNewPlayer'>() as PlayerParams;
  useEffect(() => {
    // Pages wait for the next report of where the viewer is.
    store.dispatch(updateCwBackPress(false));
    return () => {
      const result = takePlayerResult();
      if (!result || !contentId) return;
      // The next episode has to be paid for: the page of its series asks.
      leavePlayerResult(result);
      openPage(routeNames.DETAILS_PAGE, { contentId, contentType: 'series' });
    };
  }, [contentId]);
}

export const Playing = lazyPage(async () => {
  const { VodPlayerScreen, parts } = await import('#/player/players');
  return () => {
    useReturn();
    return (
      <PartsContext value={parts}>
        <VodPlayerScreen Shell={Shell} />
      </PartsContext>
    );
  };
});
