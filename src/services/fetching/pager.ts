import { DEFAULT_LIMIT } from '#/constants/rails';
import { sharedValue } from '#/utils/sharedValue';
import { createLatest } from './latest';

export interface PagerState<Item> {
  items: Item[];
  /** "first" while the list is fetched from its beginning, "more" while further items are fetched. */
  loading?: 'first' | 'more';
  /** Why the last request failed. The failure leaves `items` unchanged. */
  failure?: unknown;
  /** Whether the first request has succeeded or failed. */
  settled: boolean;
  seeAllFlag: boolean;
  hasMore: boolean;
}

/** `total` is the number of items on all pages, 0 if the service doesn't send it. */
type Answer<Item> = { items: Item[]; total: number; seeAllFlag?: boolean };

export type Source<Item> = (offset: number, limit: number) => Promise<Answer<Item>>;

interface PagerOptions<Item> {
  limit?: number;
  /** Items to show until the first page arrives. */
  known?: Item[];
  /** Returns a unique key. With `keyOf`, the refresh of a long list fetches only its beginning again. */
  keyOf?: (item: Item) => unknown;
}

/** The most items in one request. Refreshing a long list takes several requests. */
const LARGEST_PAGE = 100;
/** With `keyOf`, a refresh fetches this many items again and keeps the old ones after them. */
const REFRESHED = 300;

const areSame = (one: unknown[], other: unknown[]) =>
  one.length === other.length && JSON.stringify(one) === JSON.stringify(other);

/** A paginated list. It isn't a hook, because rails would lose their items when they are scrolled out of view. */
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
  let hasFailedToRefresh = false;

  const change = (changes: Partial<PagerState<Item>>) => state.set({ ...state.get(), ...changes });

  async function fetchItems(earlier: Item[], wanted = 0) {
    const missing = Math.min(wanted - earlier.length, LARGEST_PAGE);
    const answer = await source(earlier.length, Math.max(missing, limit));
    const { items, total, seeAllFlag = false } = answer;
    const all = [...earlier, ...items];
    const hasMore = items.length > 0 && (total === 0 || all.length < total);
    if (hasMore && all.length < wanted) return fetchItems(all, wanted);
    return { items: all, seeAllFlag, hasMore };
  }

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
        // If nothing has changed, the old array prevents all cards from rendering again.
        items: areSame(items, shown) ? shown : items,
        loading: undefined,
        failure: undefined,
        settled: true,
      });
      hasFailedToRefresh = false;
    } catch (failure) {
      hasFailedToRefresh = loading === 'first' && shown.length > 0;
      change({ loading: undefined, failure, settled: true });
    }
  }

  async function loadUpTo(wanted: number) {
    const { loading, hasMore } = state.get();
    if (loading) return;
    // The button to try again below a list calls `loadMore`, even if the list is complete and its refresh has failed.
    if (hasFailedToRefresh) await load('first');
    else if (hasMore) await load('more', wanted);
  }

  return {
    get: state.get,
    useValue: state.useValue,
    /** When the last refresh began, in epoch milliseconds. */
    askedAt: () => askedAt,
    /** Fetches the list again from its beginning. The old items stay until the response arrives. */
    refresh: () => load('first'),
    loadMore: () => loadUpTo(0),
    /** `loadUpTo(40)` fetches at least one page, and more until the list has 40 items. */
    loadUpTo,
    loadAll: () => loadUpTo(Number.POSITIVE_INFINITY),
  };
}

export type Pager<Item> = ReturnType<typeof createPager<Item>>;
