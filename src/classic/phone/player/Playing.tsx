import { useEffect } from 'react';
import { tagVideoAnalytics } from '#/analytics';
import { lazyPage } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { openPage } from '#/navigation/navigationRef';
import { leavePlayerResult, takePlayerResult } from '#/navigation/openPlayer';
import { useRouteParams } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { PartsContext, type PlayerParts } from './parts';
import { Shell } from './Shell';

function useOpener() {
  const seriesId = useRouteParams<'FullScreenNewPlayer'>().episodeContext?.series.contentId;
  useEffect(() => {
    return () => {
      const result = takePlayerResult();
      if (!result || !seriesId) return;
      // `result` says that the next episode must be paid for. The page of the series then offers the purchase.
      leavePlayerResult(result);
      openPage(routeNames.DETAILS_PAGE, {
        contentId: seriesId,
        contentType: V3_CONTENT_TYPE.SERIES,
      });
    };
  }, [seriesId]);
}

/** Lets analytics tell the sessions of this player from those of `src/player`. */
function useAnalyticsTag() {
  useEffect(() => {
    tagVideoAnalytics('main_player');
    return tagVideoAnalytics;
  }, []);
}

function EarlierPlayer({ parts }: { parts: PlayerParts }) {
  useOpener();
  useAnalyticsTag();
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
