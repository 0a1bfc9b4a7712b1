/*
 * Fills the hero rail with slides and puts the action buttons over them. A press on the slide
 * opens the item through the host, a press on the watch button goes through `useWatchHighlight`,
 * and both are reported to analytics first. A change to the viewer's list ends with
 * `host.onOwnChange`, so that the rails can follow it.
 */
import { useWindowDimensions } from 'react-native';
import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import { toggleFavourite } from '#/components';
import { useFavouriteFlags, useWatchHighlight } from '#/flows/highlights';
import type { RailItem } from '#/services/readers/railItem';
import { Carousel } from './Carousel';
import { HeroActions } from './HeroActions';
import { HeroSlide } from './HeroSlide';
import { type RailProps, useRailHost } from './railHost';

/** For episodes and seasons, `id` is the id of their series. Analytics need the id of the episode or season itself. */
function reportPress({ id, seasonId, episodeId, title = '' }: RailItem) {
  // The most specific id wins: with `id` "s1", `seasonId` "s1-2" and `episodeId` "e7" it is "e7",
  // and without the episode "s1-2".
  const ownId = episodeId ?? seasonId ?? id;
  recordEvent(cleverTapEvents.HERO_BANNER, { Name: title, RailItemId: ownId });
  logGAEvent(gaEvents.HOME_HERO_CONTENT_CLICK, { content_id: ownId, content_title: title });
}

export function HeroCarousel({ rail, items, height }: RailProps) {
  const { width } = useWindowDimensions();
  const host = useRailHost();
  useFavouriteFlags(items);
  // `busyItem` is compared by identity below, so `items` must keep the same objects while a
  // request runs, or the loading state would vanish.
  const { watch, busyItem, sheet } = useWatchHighlight(host.open);

  return (
    <>
      <Carousel
        key={width}
        items={items}
        width={width}
        height={height}
        autoScroll={rail.autoScroll}
        scrollingTime={rail.scrollingTime}
        renderSlide={(item, tabIndex) => (
          <HeroSlide
            item={item}
            tabIndex={tabIndex}
            size={{ width, height }}
            onPress={() => {
              reportPress(item);
              // The mark tells the home screen's own `reportPress` to skip this press, which would
              // otherwise count as a click on a rail too.
              host.open({ ...item, carousalPressed: true });
            }}
          />
        )}
        renderOverlay={(item) => (
          <HeroActions
            item={item}
            isBusy={item === busyItem}
            onWatch={() => {
              reportPress(item);
              watch(item);
            }}
            onMyList={() => toggleFavourite(item).then(host.onOwnChange)}
          />
        )}
      />
      {sheet}
    </>
  );
}
