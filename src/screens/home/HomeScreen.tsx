import { useRoute } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import { NoDataPlaceHolder, useEffectiveHeaderHeight } from '#/components';
import { fetchFeatureFlag } from '#/services/configuration';
import { fetchSubscribeDetails } from '#/services/subscriptions';
import { useAppSelector } from '#/store';
import type { MenuItem } from '#/store/records';
import { selectIsSignedIn } from '#/store/selectors';
import { RailPage } from './RailPage';
import type { HostedContent } from './railHost';
import { useGuestWelcome } from './useGuestWelcome';

function reportPress(content: HostedContent) {
  if (content.carousalPressed) return;
  const { id, title, railId, railTitle, railDefaultTitle } = content;
  recordEvent(cleverTapEvents.HOME_RAIL_CLICKED, { Rail_title_name: railTitle ?? '' });
  logGAEvent(gaEvents.HOME_RAIL_CONTENT_CLICK, {
    content_id: id ?? '',
    content_title: title ?? '',
    rail_name: railDefaultTitle ?? '',
    rail_id: railId,
  });
}

/** What the viewer may watch, for every page that offers something to play. */
function useViewerRights() {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  useEffect(() => {
    if (!isSignedIn) return;
    // Who asks for them later fetches them again.
    fetchSubscribeDetails().catch(() => {});
    fetchFeatureFlag().catch(() => {});
  }, [isSignedIn]);
}

/** The page behind a tab of the menu. */
export function HomeScreen() {
  const { linkToPage, defaultTabName } = (useRoute().params ?? {}) as Partial<MenuItem>;
  useGuestWelcome(defaultTabName);
  useViewerRights();
  const barHeight = useEffectiveHeaderHeight();
  const opener = useMemo(
    () => ({ fromScreen: defaultTabName, categoryId: linkToPage }),
    [defaultTabName, linkToPage],
  );
  if (!linkToPage) return <NoDataPlaceHolder />;
  return (
    <RailPage linkToPage={linkToPage} opener={opener} onOpen={reportPress} barHeight={barHeight} />
  );
}
