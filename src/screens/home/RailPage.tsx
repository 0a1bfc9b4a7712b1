/*
 * Loads the rails of one page and shows them in a scrolling list, with skeleton, failure and empty
 * states. `RailPage` holds what must outlive a change of language or profile, and `Rails` holds
 * the state that starts afresh with it. The rails reach the page through `RailHostProvider`: their
 * presses go to `open` and changes to the viewer's own lists to `onOwnChange`. One animated scroll
 * value serves the bar's background and the tab press.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { Animated, type FlatList, StyleSheet, useWindowDimensions } from 'react-native';
import { initializeConviva, releaseConviva } from '#/analytics';
import { Loader, LoadFailure, NoDataPlaceHolder, normalize, useNearEnd } from '#/components';
import { RAIL_TYPES_V3 } from '#/constants/rails';
import { type Opener, openContent } from '#/flows/openContent';
import { usePageRails } from '#/flows/rails/usePageRails';
import { useShownRails } from '#/flows/rails/useShownRails';
import { followScroll } from '#/platform/motion';
import { useAppSelector } from '#/store';
import { selectCurrentProfile, selectSelectedLanguage } from '#/store/selectors';
import { BarGround } from './BarGround';
import { RailGenerator } from './RailGenerator';
import { PageSkeleton } from './RailSkeleton';
import { type HostedContent, type RailHost, RailHostProvider } from './railHost';
import { looksOf } from './railViews';
import { useTabPress } from './useTabPress';

type RailPageProps = {
  linkToPage: string;
  /** Only for the page of a sport: the category that the sport belongs to. */
  categoryId?: string;
  /**
   * Should keep its identity between renders, as should `onOpen`, because the host is rebuilt when
   * either changes.
   */
  opener: Opener;
  onOpen?: (content: HostedContent) => void;
  /** The height of the transparent bar over the page. A hero banner starts behind the bar, other rails below it. */
  barHeight?: number;
};

function Rails({ linkToPage, categoryId, opener, onOpen, barHeight = 0 }: RailPageProps) {
  const { height } = useWindowDimensions();
  const looks = useMemo(() => looksOf(!!categoryId, height), [categoryId, height]);
  const { page, refresh, refreshing } = usePageRails(linkToPage, categoryId);
  const { shown, firstUnknown, layouts, isSearching } = useShownRails(page, looks);
  const { settled, loading, failure } = page.rails.useValue();
  // After a failure the end of the list no longer loads more by itself. The next attempt comes
  // from the retry button in the footer.
  const { onViewableItemsChanged } = useNearEnd(
    shown.length,
    failure ? undefined : page.rails.loadMore,
  );

  const host = useMemo<RailHost>(
    () => ({
      linkToPage,
      opener,
      open: (content) => {
        // The press is reported before the content opens.
        onOpen?.(content);
        openContent(content, opener);
      },
      onOwnChange: page.refreshOwnRails,
    }),
    [linkToPage, opener, onOpen, page],
  );

  const list = useRef<FlatList>(null);
  // The initialiser runs once, so the list, the bar and the tab press keep sharing the same value.
  const [scroll] = useState(() => new Animated.Value(0));
  const [handleScroll] = useState(() => followScroll(scroll));
  // `stopAnimation` is used here to read the current offset, which it passes to its callback. A
  // scrolled page goes back to the top, and a page already at the top loads again.
  useTabPress(() =>
    scroll.stopAnimation((top) => {
      if (top > 0) list.current?.scrollToOffset({ offset: 0 });
      else refresh();
    }),
  );

  // Looks at the first rail that is shown, so if an empty hero banner is removed, the next rail
  // moves below the bar.
  const paddingTop = shown[0]?.railType === RAIL_TYPES_V3.HERO_BANNER ? 0 : barHeight;

  // The last case covers a retry on an empty page, where the skeleton replaces the failure or
  // empty message until the answer is there.
  if (!settled || isSearching || (refreshing && shown.length === 0)) return <PageSkeleton />;
  // Nothing to show has two meanings: a failed load can be retried, an empty page can't.
  if (shown.length === 0) {
    return page.hasFailed() ? <LoadFailure isWholePage onRetry={refresh} /> : <NoDataPlaceHolder />;
  }
  // While a rail's content is unknown, the rails after it wait. With `firstUnknown` at 2, rails 0
  // to 2 may show their items and rail 3 onwards keeps its skeleton. At -1 no rail waits.
  return (
    <RailHostProvider value={host}>
      <Animated.FlatList
        ref={list}
        onScroll={handleScroll}
        scrollEventThrottle={16}
        data={shown}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => (
          <RailGenerator
            rail={item}
            page={page}
            waits={firstUnknown >= 0 && index > firstUnknown}
          />
        )}
        getItemLayout={(_, index) => layouts[index] ?? { index, length: 0, offset: 0 }}
        initialNumToRender={3}
        windowSize={7}
        // Rendering several rails at once would make scrolling stutter.
        maxToRenderPerBatch={1}
        onViewableItemsChanged={onViewableItemsChanged}
        refreshing={refreshing}
        onRefresh={refresh}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingTop }]}
        ListFooterComponent={
          loading === 'more' ? (
            <Loader overlay={false} />
          ) : failure ? (
            <LoadFailure isBusy={!!loading} onRetry={page.rails.loadMore} />
          ) : null
        }
      />
      {barHeight > 0 && <BarGround scroll={scroll} height={barHeight} />}
    </RailHostProvider>
  );
}

/** The `key` remounts the page for another language or profile, for which the backend sends other rails. */
export function RailPage(props: RailPageProps) {
  const language = useAppSelector(selectSelectedLanguage);
  const profileId = useAppSelector((state) => selectCurrentProfile(state)?.profileId);

  // Stays outside the keyed component, so a new language or profile doesn't release and restart
  // Conviva.
  useEffect(() => {
    initializeConviva();
    return releaseConviva;
  }, []);

  return <Rails key={`${language} ${profileId}`} {...props} />;
}

const styles = StyleSheet.create({
  content: { paddingBottom: normalize(24) },
});
