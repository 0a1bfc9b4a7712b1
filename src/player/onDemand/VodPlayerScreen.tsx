/*
 * Runs one playback engine for the page and draws it through `PlayerView`. The route parameters
 * say what the engine opens first. After that the engine leads: its observable metadata supplies
 * the stream and title, and an effect copies a switch to another episode back into the parameters.
 * When the engine asks to leave, `closePage` chooses the page that comes next.
 */
import { useEffect, useMemo, useState } from 'react';
import { ResetStack } from '#/navigation/navigationRef';
import { leavePlayerResult, type PlayerResult, titleOfPlayer } from '#/navigation/openPlayer';
import {
  type AppNavigation,
  type FullScreenPlayerParams,
  useAppNavigation,
  useRouteParams,
} from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import platformFlags from '#/platform/flags';
import { useField } from '#/utils/observableRecord';
import { type LooksProps, PlayerView } from '../PlayerView';
import { videoSource } from '../preparation/videoSource';
import { createVodPlayer, type VodPlayerOptions } from './vodPlayer';

/**
 * The result reaches another page only when there is one to go back to; the other two ways out
 * drop it.
 */
function closePage(
  navigation: AppNavigation,
  params: FullScreenPlayerParams,
  result?: PlayerResult,
) {
  // The hero banner of phones has no button for the details page, so that page opens when the player closes.
  if (params.fromHeroBanner && !platformFlags.isTV) {
    navigation.replace(routeNames.DETAILS_PAGE, titleOfPlayer(params));
  } else if (navigation.canGoBack()) {
    // Without this, the checkout would open by itself after the trailer of a film for rent.
    const isOfferedOnPage = params.playTrailer && result?.access === 'buyTitle';
    // Only `buyTitle` after a trailer is held back. The same result after the film itself is
    // passed on.
    leavePlayerResult(isOfferedOnPage ? undefined : result);
    navigation.goBack();
  } else {
    ResetStack(routeNames.HOME_SCREEN);
  }
}

export function VodPlayerScreen({
  Shell,
  playsEveryBreak,
}: LooksProps & Pick<VodPlayerOptions, 'playsEveryBreak'>) {
  const navigation = useAppNavigation();
  const params = useRouteParams<'FullScreenNewPlayer'>() as FullScreenPlayerParams;
  // The initializer runs on mount only, so the parameters that the effect below writes don't
  // create a second engine. `onLeave` therefore keeps the parameters of the first render, even
  // after a switch of episode.
  const [engine] = useState(() =>
    createVodPlayer({
      contentId: params.contentId,
      contentType: params.contentType,
      contentTitle: params.contentTitle,
      playTrailer: params.playTrailer,
      episodeContext: params.episodeContext,
      playsEveryBreak,
      onLeave: (result) => closePage(navigation, params, result),
    }),
  );
  const { playing, adBreaks } = engine;
  const metaData = useField(playing, 'metaData');
  const { contentId, title, episodeContext, playbackUrl, drmCredentials, startPosition } = metaData;
  const isPageCurrent = contentId === params.contentId;
  // After a switch to another episode, the browser's tab and address follow the parameters of the page.
  useEffect(() => {
    // Ends the cycle: once the parameters hold the new `contentId`, both are equal and nothing
    // more is written.
    if (isPageCurrent) return;
    // The parameters are merged, so the old episode's cover has to be overwritten explicitly.
    navigation.setParams({ contentId, contentTitle: title, coverImage: undefined, episodeContext });
  }, [isPageCurrent, navigation, contentId, title, episodeContext]);
  // The metadata is replaced as a whole even when only `isLastEpisode` changes. Depending on these
  // three fields keeps the same source object then, so the view isn't handed a new one in the
  // middle of playback.
  const source = useMemo(
    () => videoSource({ playbackUrl, drmCredentials }, startPosition),
    [playbackUrl, drmCredentials, startPosition],
  );
  const serverAd = useField(adBreaks.server, 'serverAdsData');
  const isClientAdPlaying = useField(adBreaks.client, 'isAdPlaying');

  return (
    <PlayerView
      Shell={Shell}
      engine={engine}
      metaData={metaData}
      source={source}
      coverImage={isPageCurrent ? params.coverImage : undefined}
      isAdPlaying={!!serverAd || isClientAdPlaying}
      serverAd={serverAd}
    />
  );
}
