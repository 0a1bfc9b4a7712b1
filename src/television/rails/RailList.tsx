import {
  memo,
  startTransition,
  useCallback,
  useDeferredValue,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  LoadFailure,
  NoDataPlaceHolder,
  normalizeHeight,
  type PageRails,
  useNearEnd,
  useShownRails,
} from '#/components';
import { FocusGroup, systemMayScroll } from '#/platform/focus/remote';
import type { RailData } from '#/services/records/rail';
import type { RailItem } from '#/services/records/railItem';
import { frame, pageLeft, tileRoom } from '../parts/sizes';
import { RailSkeleton } from './RailSkeleton';
import { railLooks, railViewOf } from './railViews';
import { useSpotlight } from './spotlight';

/** How many rails are drawn below the one with the focus. */
const AHEAD = 3;
/** And above it. */
const BEHIND = 3;
/** The items of this many rails are asked for ahead. */
const ASKED = 10;
/** More rails are asked for when fewer than these are left. */
const RESERVE = 10;

type RailRowProps = {
  rail: RailData;
  page: PageRails;
  /** A rail above may still turn out empty and go: until that is known the tiles would move. */
  waits: boolean;
  onFocus: (id: string, title?: RailItem) => void;
};

const RailRow = memo(function RailRow({ rail, page, waits, onFocus }: RailRowProps) {
  const content = page.contentOf(rail);
  const { items, seeAllFlag, settled } = content.pager.useValue();
  // Tiles are drawn in the pauses between two keys, however many rails become ready at once. None comes before those
  // above it, or Down would lead past them.
  const isReady = useDeferredValue(settled && !waits, false);
  const Rail = railViewOf(rail)?.View;
  if (!Rail || !isReady) return <RailSkeleton rail={rail} />;
  return (
    <Rail
      rail={rail}
      items={items}
      seeAllFlag={seeAllFlag}
      content={content}
      onFocus={(title) => onFocus(rail.id, title)}
    />
  );
});

type RailListProps = {
  page: PageRails;
  /** There is nothing else on the page. */
  isAlone?: boolean;
  /** Asks for the whole page again. */
  onRetry: () => void;
};

/** The rails of a page below each other. The one with the focus lies on top. */
export function RailList({ page, isAlone = false, onRetry }: RailListProps) {
  const { shown, firstUnknown, layouts, isSearching } = useShownRails(page, railLooks);
  const { failure, loading } = page.rails.useValue();
  const { see } = useNearEnd(shown.length, failure ? undefined : page.rails.loadMore);
  const { turnLater } = useSpotlight();
  const scrollView = useRef<ScrollView>(null);
  const listId = useId();
  const [focusedId, setFocusedId] = useState<string>();
  const lastFocused = useRef(0);
  const found = shown.findIndex((rail) => rail.id === focusedId);
  // When it has gone, the next one lies in its place.
  const focused = found < 0 ? Math.min(lastFocused.current, shown.length - 1) : found;
  lastFocused.current = Math.max(focused, 0);

  useEffect(() => {
    for (const rail of shown.slice(focused, focused + ASKED)) page.contentOf(rail);
  }, [shown, focused, page]);

  const top = layouts[focused]?.offset;
  const lastTop = useRef({ focusedId, top });
  useLayoutEffect(() => {
    const hasMoved = lastTop.current.focusedId === focusedId && lastTop.current.top !== top;
    lastTop.current = { focusedId, top };
    // A rail above has come or gone: the one with the focus stays where it is.
    if (hasMoved) scrollView.current?.scrollTo({ y: top, animated: false });
  }, [focusedId, top]);

  const places = useRef({ shown, layouts });
  places.current = { shown, layouts };
  const handleFocus = useCallback(
    (id: string, title?: RailItem) => {
      const index = places.current.shown.findIndex((rail) => rail.id === id);
      scrollView.current?.scrollTo({ y: places.current.layouts[index]?.offset, animated: true });
      // The focus is seen first, then what it brings.
      startTransition(() => setFocusedId(id));
      if (title) turnLater(title);
      see(index, RESERVE);
    },
    [see, turnLater],
  );

  if (shown.length === 0) {
    return (
      <View style={isAlone ? styles.page : styles.rails}>
        {page.hasFailed() ? (
          <LoadFailure isWholePage onRetry={onRetry} />
        ) : (
          isAlone && !isSearching && <NoDataPlaceHolder />
        )}
      </View>
    );
  }
  return (
    <FocusGroup remember style={styles.rails}>
      <ScrollView
        ref={scrollView}
        scrollEnabled={systemMayScroll}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
      >
        {shown.map((rail, index) => (
          <FocusGroup
            key={rail.id}
            focusId={`${listId}-${index}`}
            style={{ height: layouts[index]?.length }}
          >
            {index >= focused - BEHIND && index <= focused + AHEAD && (
              <RailRow
                rail={rail}
                page={page}
                waits={firstUnknown >= 0 && index > firstUnknown}
                onFocus={handleFocus}
              />
            )}
          </FocusGroup>
        ))}
        {!!failure && (
          <FocusGroup focusId={`${listId}-${shown.length}`}>
            <LoadFailure isBusy={!!loading} onRetry={page.rails.loadMore} />
          </FocusGroup>
        )}
      </ScrollView>
    </FocusGroup>
  );
}

const HEIGHT = normalizeHeight(575);
const room = tileRoom + frame;

const styles = StyleSheet.create({
  page: { flex: 1 },
  rails: { position: 'absolute', left: pageLeft - room, right: 0, bottom: 0, height: HEIGHT },
  // The last rail can be moved to the top too.
  list: { paddingLeft: room, paddingBottom: HEIGHT },
});
