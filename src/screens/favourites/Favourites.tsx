/*
 * Lists the signed-in user's favourites and loads further ones on request. `useFavourites` owns a
 * pager that fetches by offset and limit, and turns its state into what the page needs.
 * `Favourites` then chooses between the rows, a note for an empty list and a retry view.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  EmptyNote,
  LoadFailure,
  normalize,
  RoundButton,
  ScrollPage,
  useTenantTheme,
} from '#/components';
import { openContent } from '#/flows/openContent';
import { useText } from '#/localisation';
import { fetchFavouriteRail } from '#/services/favourites';
import { createPager } from '#/services/fetching/pager';
import { useInFront } from '#/services/fetching/refresh';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { FavouriteRow } from './FavouriteRow';

function useFavourites() {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  // Created in the initializer of `useState`, so the same pager survives re-rendering. A new one
  // in each render would lose the pages loaded so far.
  const [pager] = useState(() =>
    createPager((offset, limit) => fetchFavouriteRail({ offset, limit })),
  );
  // `useCallback` gives the hook the same function until the sign-in state changes.
  useInFront(
    useCallback(() => {
      if (isSignedIn) pager.refresh();
    }, [isSignedIn, pager]),
  );
  const state = pager.useValue();
  return {
    ...state,
    // For guests nothing is fetched, so there is nothing to wait for.
    isKnown: state.settled || !isSignedIn,
    refresh: pager.refresh,
    loadMore: pager.loadMore,
  };
}

export function Favourites() {
  const text = useText();
  const { backgroundColor } = useTenantTheme();
  const { items, isKnown, loading, failure, hasMore, refresh, loadMore } = useFavourites();
  // The empty note and the retry view both need an empty list, so neither appears beside rows. The
  // "more" button needs the opposite, plus `hasMore`.
  const isEmpty = items.length === 0;
  return (
    <ScrollPage title={text('my_favourites')} isBusy={!isKnown} backgroundColor={backgroundColor}>
      {items.map((item) => (
        <FavouriteRow key={item.id} item={item} onPress={() => openContent(item)} />
      ))}
      {isEmpty && !loading && !failure && <EmptyNote icon="Heart" text={text('addToPlaylist')} />}
      {isEmpty && !!failure && <LoadFailure onRetry={refresh} />}
      {!isEmpty && hasMore && (
        <View style={styles.footer}>
          <RoundButton text={text('more')} loading={loading === 'more'} onPress={loadMore} />
        </View>
      )}
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  footer: { alignItems: 'center', padding: normalize(20) },
});
