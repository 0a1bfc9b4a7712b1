import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import { toggleFavourite } from '#/components';
import { useFavouriteFlags } from '#/flows/highlights';
import { usePaidGate } from '#/flows/subscription';
import { useAppNavigation } from '#/navigation/params';
import { useOneCall } from '#/services/fetching/oneCall';
import type { RailItem } from '#/services/records/railItem';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { Carousel } from './Carousel';
import { HeroActions } from './HeroActions';
import { HeroSlide } from './HeroSlide';
import { type RailHost, type RailProps, useRailHost } from './railHost';

/** For episodes and seasons, `id` is the id of their series. Analytics need the id of the episode or season itself. */
function reportPress({ id, seasonId, episodeId, title = '' }: RailItem) {
  const ownId = episodeId ?? seasonId ?? id;
  recordEvent(cleverTapEvents.HERO_BANNER, { Name: title, RailItemId: ownId });
  logGAEvent(gaEvents.HOME_HERO_CONTENT_CLICK, { content_id: ownId, content_title: title });
}

/** Handles the banner's play button. If the viewer has to pay first, the offer opens instead of the player. */
function useWatch({ open }: RailHost) {
  const navigation = useAppNavigation();
  const gate = usePaidGate({ tvodSource: 'home' });
  const question = useOneCall();
  const [wanted, setWanted] = useState<RailItem>();

  const watch = (item: RailItem) =>
    question.run(async () => {
      setWanted(item);
      const { id: contentId, contentType = '' } = item;
      const isGuest = !selectIsSignedIn(store.getState());
      const isAdmitted = isGuest || (await gate.admits({ ...item, contentId, contentType }));
      // Opens nothing if the viewer has left the page during the request.
      if (isAdmitted && navigation.isFocused()) open({ ...item, fromHeroBanner: true });
    });

  const isBusy = question.isBusy || gate.isBusy;
  return { watch, busyItem: isBusy ? wanted : undefined, sheet: gate.sheet };
}

export function HeroCarousel({ rail, items, height }: RailProps) {
  const { width } = useWindowDimensions();
  const host = useRailHost();
  useFavouriteFlags(items);
  const { watch, busyItem, sheet } = useWatch(host);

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
