/*
 * Turns the route parameters of a menu tab into a page of rails. It adds what is particular to the
 * home tabs: the guest welcome, the height of the bar over the page, and the report of presses on
 * rail items.
 */
import { useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import { NoDataPlaceHolder, useEffectiveHeaderHeight } from '#/components';
import type { MenuItem } from '#/store/types';
import { RailPage } from './RailPage';
import type { HostedContent } from './railHost';
import { useGuestWelcome } from './useGuestWelcome';

function reportPress(content: HostedContent) {
  // Presses on a hero slide were already reported by the carousel.
  if (content.carousalPressed) return;
  const { id, title, railId, railTitle, railDefaultTitle } = content;
  recordEvent(cleverTapEvents.HOME_RAIL_CLICKED, { Rail_title_name: railTitle ?? '' });
  logGAEvent(gaEvents.HOME_RAIL_CONTENT_CLICK, {
    content_id: id,
    content_title: title ?? '',
    rail_name: railDefaultTitle ?? '',
    rail_id: railId,
  });
}

/** Every tab from the backend's menu shows this page, except the radio. */
export function HomeScreen() {
  // A route without parameters gives an empty object, which leads to the placeholder below.
  const { linkToPage, defaultTabName } = (useRoute().params ?? {}) as Partial<MenuItem>;
  useGuestWelcome(defaultTabName);
  const barHeight = useEffectiveHeaderHeight();
  // `RailPage` builds its host from this object, so a new one in each render would render every
  // user of the host again.
  const opener = useMemo(
    () => ({ fromScreen: defaultTabName, categoryId: linkToPage }),
    [defaultTabName, linkToPage],
  );
  if (!linkToPage) return <NoDataPlaceHolder />;
  return (
    <RailPage linkToPage={linkToPage} opener={opener} onOpen={reportPress} barHeight={barHeight} />
  );
}
