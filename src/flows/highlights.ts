import { useCallback } from 'react';
import { favouriteKey } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { getFavouriteByIds } from '#/services/favourites';
import { useInFront } from '#/services/fetching/refresh';
import type { RailItem } from '#/services/pages';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import type { Content } from './openContent';

/** Hearts may have changed on other pages and devices. */
export function useFavouriteFlags(items: RailItem[]) {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  useInFront(
    useCallback(() => {
      const keys = items.flatMap((item) => favouriteKey(item) ?? []);
      if (isSignedIn && keys.length > 0) getFavouriteByIds(keys).catch(() => {});
    }, [isSignedIn, items]),
  );
}

/** What a page's highlight stands for: episodes and seasons for their series. */
export function contentOf(item: RailItem): Content {
  const { id, title, contentType, seriesId, seasonId, redirectionType, redirectionUrl } = item;
  const shared = { title, contentImageUri: item.boxCoverImage || item.coverImage };
  if (contentType === V3_CONTENT_TYPE.EPISODE || contentType === V3_CONTENT_TYPE.SEASON) {
    const season = contentType === V3_CONTENT_TYPE.SEASON ? id : seasonId;
    return { ...shared, id: seriesId, contentType: V3_CONTENT_TYPE.SERIES, seasonId: season };
  }
  return { ...shared, id, contentType, redirectionType, redirectionUrl };
}
