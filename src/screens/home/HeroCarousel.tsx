import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useWindowDimensions } from 'react-native';
import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import { favouriteKey, toggleFavourite, WINDOW_HEIGHT } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import type { Content } from '#/flows/openContent';
import { usePaidGate } from '#/flows/subscription';
import { openPage } from '#/navigation/navigationRef';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { getFavouriteByIds } from '#/services/favourites';
import type { RailItem } from '#/services/pages';
import { store, useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { Carousel } from './Carousel';
import { HeroActions } from './HeroActions';
import { HeroSlide, titleOf } from './HeroSlide';
import { type RailHost, type RailProps, useRailHost } from './railHost';

export const HERO_HEIGHT = Math.round(WINDOW_HEIGHT * 0.5625);

/** Hearts may have changed on other pages and devices. */
function useFavourites(items: RailItem[]) {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  useFocusEffect(
    useCallback(() => {
      const keys = items.flatMap((item) => favouriteKey(item) ?? []);
      if (isSignedIn && keys.length > 0) getFavouriteByIds(keys).catch(() => {});
    }, [isSignedIn, items]),
  );
}

function reportPress(item: RailItem) {
  const { id, contentId, seriesId } = item;
  const title = titleOf(item);
  recordEvent(cleverTapEvents.HERO_BANNER, {
    Name: title,
    RailItemId: id ?? contentId ?? seriesId,
  });
  logGAEvent(gaEvents.HOME_HERO_CONTENT_CLICK, {
    content_id: id ?? '',
    content_title: title ?? '',
  });
}

/** What a slide stands for: episodes and seasons for their series. */
function contentOf(item: RailItem): Content {
  const { id, title, contentType, seriesId, seasonId, redirectionType, redirectionUrl } = item;
  const shared = { title, contentImageUri: item.boxCoverImage ?? item.coverImage };
  if (contentType === V3_CONTENT_TYPE.EPISODE || contentType === V3_CONTENT_TYPE.SEASON) {
    const season = contentType === V3_CONTENT_TYPE.SEASON ? id : seasonId;
    return { ...shared, id: seriesId, contentType: V3_CONTENT_TYPE.SERIES, seasonId: season };
  }
  return { ...shared, id, contentType, redirectionType, redirectionUrl };
}

/** The banner's play button: what is free plays at once. */
function useWatch({ open, opener }: RailHost) {
  const navigation = useAppNavigation();
  const { admits, sheet } = usePaidGate({ tvodSource: 'home' });

  async function watch(item: RailItem) {
    const content = contentOf(item);
    const { id: contentId = '', contentType = '' } = content;
    if (!selectIsSignedIn(store.getState())) {
      openPage(routeNames.SIGN_IN_COMPONENT, {
        navigateToPlayer: { contentId, contentType, fromHeroBanner: true },
        fromScreen: opener.fromScreen,
      });
      return;
    }
    const isAdmitted = await admits({ ...item, contentId, contentType });
    // The viewer may have moved on while that was found out.
    if (isAdmitted && navigation.isFocused()) open({ ...content, fromHeroBanner: true });
  }

  return { watch, sheet };
}

/** The page's highlights, one at a time. */
export function HeroCarousel({ rail, items }: RailProps) {
  const { width } = useWindowDimensions();
  const host = useRailHost();
  const heroItems = items as RailItem[];
  useFavourites(heroItems);
  const { watch, sheet } = useWatch(host);

  return (
    <>
      <Carousel
        key={width}
        items={heroItems}
        width={width}
        height={HERO_HEIGHT}
        autoScroll={rail.autoScroll}
        scrollingTime={rail.scrollingTime}
        renderSlide={(item) => (
          <HeroSlide
            item={item}
            size={{ width, height: HERO_HEIGHT }}
            onPress={() => {
              reportPress(item);
              host.open({ ...contentOf(item), carousalPressed: true });
            }}
          />
        )}
        renderOverlay={(item) => (
          <HeroActions
            item={item}
            onWatch={() => {
              reportPress(item);
              watch(item);
            }}
            onMyList={() => toggleFavourite(item).then(host.onFavouritesChange)}
          />
        )}
      />
      {sheet}
    </>
  );
}
