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

  const change = (changes: Partial<PagerState<Item>>) => state.set({ ...state.get(), ...changes });

  async function load(loading: 'first' | 'more') {
    const earlier = loading === 'more' ? state.get().items : [];
    change({ loading });
    try {
      const { items, total, seeAllFlag = false } = await latest(source(earlier.length));
      const all = [...earlier, ...items];
      change({
        // The same records as before spare their cards a redraw.
        items: areSame(all, state.get().items) ? state.get().items : all,
        seeAllFlag,
        hasMore: items.length > 0 && (total === 0 || all.length < total),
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
    /** Asks for the first page again. The list stays until the answer replaces it. */
    refresh: () => load('first'),
    /** Does nothing while a page is on its way, or after the last one. */
    async loadMore() {
      const { loading, hasMore } = state.get();
      if (!loading && hasMore) await load('more');
    },
  };
}

export type Pager<Item> = ReturnType<typeof createPager<Item>>;
