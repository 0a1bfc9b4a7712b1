import { DEFAULT_LIMIT } from '#/constants/rails';
import { sharedValue } from '#/utils/sharedValue';
import { createLatest } from './latest';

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

export type Source<Item> = (offset: number, limit: number) => Promise<Answer<Item>>;

interface PagerOptions<Item> {
  /** The usual size of a page. */
  limit?: number;
  /** What can be shown before the first page has come. */
  known?: Item[];
  /** Tells items apart. With it a refresh spares the service what lies far down in a long list. */
  keyOf?: (item: Item) => unknown;
}

/** The largest page: a list that was long already comes back in few requests. */
const LARGEST_PAGE = 100;
/** A refresh asks for no more items than these where the rest can be kept. */
const REFRESHED = 300;

const areSame = (one: unknown[], other: unknown[]) =>
  one.length === other.length && JSON.stringify(one) === JSON.stringify(other);

/** A paginated list. Its state lives outside the components, which unmount as the viewer scrolls. */
export function createPager<Item>(
  source: Source<Item>,
  { limit = DEFAULT_LIMIT, known = [], keyOf }: PagerOptions<Item> = {},
) {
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
    const missing = Math.min(wanted - earlier.length, LARGEST_PAGE);
    const answer = await source(earlier.length, Math.max(missing, limit));
    const { items, total, seeAllFlag = false } = answer;
    const all = [...earlier, ...items];
    const hasMore = items.length > 0 && (total === 0 || all.length < total);
    if (hasMore && all.length < wanted) return fetchItems(all, wanted);
    return { items: all, seeAllFlag, hasMore };
  }

  /** As much as is shown; of a long list the beginning, with what was shown below it. */
  async function fetchAgain({ items: shown, hasMore }: PagerState<Item>) {
    if (!keyOf || shown.length <= REFRESHED) return fetchItems([], shown.length);
    const answer = await fetchItems([], REFRESHED);
    if (!answer.hasMore) return answer;
    const keys = answer.items.map(keyOf);
    const seam = shown.findIndex((item) => keyOf(item) === keys.at(-1));
    if (seam < 0) return fetchItems(answer.items, shown.length);
    const rest = shown.slice(seam + 1).filter((item) => !keys.includes(keyOf(item)));
    return { ...answer, items: [...answer.items, ...rest], hasMore };
  }

  async function load(loading: 'first' | 'more', wanted?: number) {
    const before = state.get();
    const { items: shown } = before;
    if (loading === 'first') askedAt = Date.now();
    change({ loading });
    try {
      const { items, ...answer } = await latest(
        loading === 'more' ? fetchItems(shown, wanted) : fetchAgain(before),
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

  /** Does nothing while a page is on its way, or after the last one. */
  async function loadUpTo(wanted: number) {
    const { loading, hasMore } = state.get();
    if (!loading && hasMore) await load('more', wanted);
  }

  return {
    get: state.get,
    useValue: state.useValue,
    /** When the list was last asked for from its beginning, in epoch milliseconds. */
    askedAt: () => askedAt,
    /** Asks again for as much as is shown, so that nobody loses their place. The list stays until the answer is here. */
    refresh: () => load('first'),
    /** The next page. */
    loadMore: () => loadUpTo(0),
    /** The next page, and as many more as it takes to have so many items. */
    loadUpTo,
    loadAll: () => loadUpTo(Number.POSITIVE_INFINITY),
  };
}

export type Pager<Item> = ReturnType<typeof createPager<Item>>;
