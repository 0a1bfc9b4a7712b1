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
import { LoadFailure, NoDataPlaceHolder, normalizeHeight, useNearEnd } from '#/components';
import type { PageRails } from '#/flows/rails/pageRails';
import { useShownRails } from '#/flows/rails/useShownRails';
import { FocusGroup, systemMayScroll } from '#/platform/focus/remote';
import type { RailData } from '#/services/readers/rail';
import type { RailItem } from '#/services/readers/railItem';
import { frame, pageLeft, tileRoom } from '../parts/sizes';
import { RailSkeleton } from './RailSkeleton';
import { hasCovers, railLooks, railViewOf } from './railViews';
import { useSpotlight } from './spotlight';

/** How many rails are rendered below the focused one. */
const AHEAD = 3;
/** How many rails are rendered above the focused one. */
const BEHIND = 3;
/** How many rails fetch their items, counted from the focused one. */
const ASKED = 10;
/** The next page of rails is fetched when fewer rails than this are left below the focused one. */
const RESERVE = 10;

type RailRowProps = {
  rail: RailData;
  page: PageRails;
  /** Shows a placeholder until all rails above have loaded, so that no tiles move when an empty rail is removed. */
  waits: boolean;
  onFocus: (id: string, title?: RailItem) => void;
};

const RailRow = memo(function RailRow({ rail, page, waits, onFocus }: RailRowProps) {
  const content = page.loadOnce(rail);
  const { items, seeAllFlag, settled } = content.pager.useValue();
  // Deferred, so that React handles key presses before it renders the tiles, even when many rails are ready at once.
  const isReady = useDeferredValue(settled && !waits, false);
  const Rail = railViewOf(rail)?.View;
  if (!Rail || !isReady) return <RailSkeleton rail={rail} onFocus={() => onFocus(rail.id)} />;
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
  /**
   * True if the page has no highlights above this list. If there are no rails either, the list says that the page is
   * empty.
   */
  isAlone?: boolean;
  /** Reloads the whole page. */
  onRetry: () => void;
};

/** The list scrolls so that the focused rail is at its top edge. */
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
  // If the focused rail was removed, the next rail has its index now.
  const focused = found < 0 ? Math.min(lastFocused.current, shown.length - 1) : found;
  lastFocused.current = Math.max(focused, 0);

  useEffect(() => {
    for (const rail of shown.slice(focused, focused + ASKED)) page.loadOnce(rail);
  }, [shown, focused, page]);

  const top = layouts[focused]?.offset;
  const lastTop = useRef({ focusedId, top });
  useLayoutEffect(() => {
    const hasMoved = lastTop.current.focusedId === focusedId && lastTop.current.top !== top;
    lastTop.current = { focusedId, top };
    // If a rail above the focused one was added or removed, this keeps the focused rail at the top of the list.
    if (hasMoved) scrollView.current?.scrollTo({ y: top, animated: false });
  }, [focusedId, top]);

  const places = useRef({ shown, layouts });
  places.current = { shown, layouts };
  const handleFocus = useCallback(
    (id: string, title?: RailItem) => {
      const index = places.current.shown.findIndex((rail) => rail.id === id);
      scrollView.current?.scrollTo({ y: places.current.layouts[index]?.offset, animated: true });
      // In a transition, so that the tile shows its focus before more rails are rendered.
      startTransition(() => setFocusedId(id));
      if (title) turnLater({ item: title, hasCover: hasCovers(places.current.shown[index]) });
      see(index, RESERVE);
    },
    [see, turnLater],
  );

  if (shown.length === 0) {
    return (
      <View style={isAlone ? styles.page : styles.rails}>
        {isSearching ? null : page.hasFailed() ? (
          <LoadFailure isWholePage onRetry={onRetry} />
        ) : (
          isAlone && <NoDataPlaceHolder />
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
  // The padding lets even the last rail scroll to the top edge.
  list: { paddingLeft: room, paddingBottom: HEIGHT },
});
