/*
 * Shows the rails of a page below one another and tracks the focused one. Focus on a tile scrolls
 * to its rail, moves the window of mounted rails and may fetch more. Rails outside the window stay
 * as empty boxes of their layout height, so that the scroll offsets remain valid.
 */
import { startTransition, useCallback, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  Loader,
  NoDataPlaceHolder,
  type RailLooks,
  usePageRails,
  useShownRails,
} from '#/components';
import { RAIL_TYPES_V3 } from '#/constants/rails';
import { openContent } from '#/flows/openContent';
import { FocusGroup } from '#/platform/focus/remote';
import { pageLeft } from '../parts/sizes';
import { heightOf, RailRow } from './RailRow';

/**
 * Rails of other types, or without a type, are left out of the page.
 */
const drawn: (string | undefined)[] = [
  RAIL_TYPES_V3.RAIL,
  RAIL_TYPES_V3.CONTINUE_WATCHING,
  RAIL_TYPES_V3.FAVOURITE,
];
const looks: RailLooks = { isDrawn: ({ railType }) => drawn.includes(railType), heightOf };

/** How many rails below the focused one are drawn. */
const AHEAD = 3;

export function Rails({ linkToPage }: { linkToPage: string }) {
  const { page } = usePageRails(linkToPage);
  const { shown, firstUnknown, layouts } = useShownRails(page, looks);
  const { settled } = page.rails.useValue();
  const scrollView = useRef<ScrollView>(null);
  // An index into `shown`: 0 mounts rails 0 to 3, and 4 mounts rails 3 to 7.
  const [focused, setFocused] = useState(0);

  const focusRail = useCallback(
    (index: number, y: number) => {
      scrollView.current?.scrollTo({ y, animated: true });
      startTransition(() => setFocused(index));
      // With 12 rails loaded, index 7 fetches nothing and index 8 asks for more. `get` reads the
      // count at the time of the call, so the callback needn't change when rails arrive.
      if (index + 5 > page.rails.get().items.length) page.rails.loadMore();
    },
    [page],
  );

  // Comes before the empty case; otherwise the page would say that it has no data while it still
  // loads.
  if (!settled) return <Loader />;
  if (shown.length === 0) return <NoDataPlaceHolder />;
  return (
    <ScrollView ref={scrollView} scrollEnabled={false} style={styles.rails}>
      <FocusGroup remember style={styles.list}>
        {shown.map((rail, index) => (
          <View key={rail.id} style={{ height: layouts[index]?.length }}>
            {index >= focused - 1 && index <= focused + AHEAD && (
              <RailRow
                rail={rail}
                page={page}
                waits={firstUnknown >= 0 && index > firstUnknown}
                onFocus={() => focusRail(index, layouts[index]?.offset ?? 0)}
                open={openContent}
              />
            )}
          </View>
        ))}
      </FocusGroup>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  rails: { flex: 1, marginLeft: pageLeft },
  list: { paddingBottom: 600 },
});
