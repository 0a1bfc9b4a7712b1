import { createLatest } from '#/services/latest';
import { sharedValue } from '../sharedValue';

export interface PagerState<Item> {
  items: Item[];
  /** What is being asked for. */
  loading?: 'first' | 'more';
  /** Why the last page did not come. What was there before stays. */
  failure?: unknown;
  /** The first page has come, or failed. */
  settled: boolean;
  seeAllFlag: boolean;
  /** There may be further pages. */
  hasMore: boolean;
}

/** One page of a list; `total` counts the items of all pages, 0 when the service doesn't tell. */
type Answer<Item> = { items: Item[]; total: number; seeAllFlag?: boolean };

export type Source<Item> = (offset: number) => Promise<Answer<Item>>;

const areSame = (one: unknown[], other: unknown[]) =>
  one.length === other.length && JSON.stringify(one) === JSON.stringify(other);

/** A list that comes page by page. It lives outside the components, which come and go as the viewer scrolls. */
export function createPager<Item>(source: Source<Item>, known: Item[] = []) {
  const state = sharedValue<PagerState<Item>>({
    items: known,
    settled: false,
    seeAllFlag: false,
    hasMore: true,
  });
  const latest = createLatest();
  let askedAt = 0;

  const change = (changes: Partial<PagerState<Item>>) => state.set({ ...state.get(), ...changes });

  /** One page, and more of them until there are at least as many items as wanted. */
  async function fetchItems(earlier: Item[], wanted = 0) {
    const { items, total, seeAllFlag = false } = await source(earlier.length);
    const all = [...earlier, ...items];
    const hasMore = items.length > 0 && (total === 0 || all.length < total);
    if (hasMore && all.length < wanted) return fetchItems(all, wanted);
    return { items: all, seeAllFlag, hasMore };
  }

  async function load(loading: 'first' | 'more') {
    const { items: shown } = state.get();
    if (loading === 'first') askedAt = Date.now();
    change({ loading });
    try {
      const { items, ...answer } = await latest(
        loading === 'more' ? fetchItems(shown) : fetchItems([], shown.length),
      );
      change({
        ...answer,
        // The same records as before spare their cards a redraw.
        items: areSame(items, shown) ? shown : items,
        loading: undefined,
        failure: undefined,
        settled: true,
      });
    } catch (failure) {
      change({ loading: undefined, failure, settled: true });
    }
  }

  return {
    get: state.get,
    useValue: state.useValue,
    /** When the list was last asked for from its beginning, in epoch milliseconds. */
    askedAt: () => askedAt,
    /** Asks again for as much as is shown, so that nobody loses their place. The list stays until the answer is here. */
    refresh: () => load('first'),
    /** Does nothing while a page is on its way, or after the last one. */
    async loadMore() {
      const { loading, hasMore } = state.get();
      if (!loading && hasMore) await load('more');
    },
  };
}

export type Pager<Item> = ReturnType<typeof createPager<Item>>;
