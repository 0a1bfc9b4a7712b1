import { DEFAULT_LIMIT, ORIENTATIONS, RAIL_DATA_LIMIT, RAIL_TYPES_V3 } from '#/constants/rails';
import { createPager, type Pager } from '#/services/fetching/pager';
import { fetchDataByLinkId } from '#/services/pages';
import type { RailData } from '#/services/readers/rail';
import type { RailItem } from '#/services/readers/railItem';
import { sharedValue } from '#/utils/sharedValue';
import { isOld, isOutdated, PATIENCE } from './isOutdated';
import { itemsOf, railKindOf } from './railKinds';

/**
 * The items of a rail, and its horizontal scroll position (`offset`). Both are stored here, because lists unmount rails
 * that are out of view.
 */
export interface RailContent {
  pager: Pager<RailItem>;
  offset: number;
}

/** Milliseconds that the rails further down the page wait for the items of a rail. */
const TIMEOUT = 1500;

/** The progress bars of "continue watching" need the width of a landscape card. */
const asDrawn = (rail: RailData): RailData =>
  rail.railType === RAIL_TYPES_V3.CONTINUE_WATCHING
    ? { ...rail, orientation: ORIENTATIONS.LANDSCAPE }
    : rail;

const followsViewer = (rail: RailData) => !!railKindOf(rail).followsViewer;

/** For the page of a sport, `categoryId` is the category that contains the sport. */
export function createPageRails(pageId: string, categoryId?: string) {
  const listedId = categoryId || pageId;
  const rails = createPager<RailData>(async (offset, limit) => {
    const { results, totalResults } = await fetchDataByLinkId(listedId, {
      offset,
      limit,
      pageCategoryId: categoryId && pageId,
    });
    const items = results.map((rail) => ({ ...asDrawn(rail), categoryId: listedId }));
    return { items, total: totalResults };
  });
  const contents = new Map<string, RailContent>();
  const completed = sharedValue<Record<string, RailData>>({});
  const filled = sharedValue<Record<string, boolean>>({});
  let hasLoaded = false;

  const mark = (id: string, isFilled: boolean) => filled.set({ ...filled.get(), [id]: isFilled });

  /** Televisions get the heading and the looks of most rails together with their items. */
  function complete(rail: RailData, answered: RailData) {
    const hasMore = Object.keys(answered).some((field) => !(field in rail));
    if (hasMore) completed.set({ ...completed.get(), [rail.id]: { ...answered, ...rail } });
  }

  async function fill(id: string, content: RailContent) {
    const { pager } = content;
    const timer = setTimeout(() => filled.get()[id] ?? mark(id, true), TIMEOUT);
    await pager.refresh();
    clearTimeout(timer);
    const isFilled = pager.get().items.length > 0;
    mark(id, isFilled);
    if (hasLoaded || !isFilled) return;
    hasLoaded = true;
    // This is the first rail that has items, so the connection may just have come back, and rails that failed before are
    // fetched again. That happens only once: a rail that appears later would push down what the viewer looks at.
    refill((_, other) => !!other.get().failure && other.askedAt() < pager.askedAt());
  }

  const find = (id: string) => rails.get().items.find((rail) => rail.id === id);

  /** Fetches the items again in the rails that `isMeant` selects. The old items stay until the new ones arrive. */
  function refill(isMeant: (rail: RailData, pager: Pager<RailItem>) => boolean) {
    for (const [id, content] of contents) {
      const rail = find(id);
      if (rail && isMeant(rail, content.pager)) fill(id, content);
    }
  }

  /** Fetches the items again in rails that depend on what the viewer does, such as "continue watching". */
  const refreshOwnRails = () => refill(followsViewer);

  return {
    rails,
    /**
     * Maps the id of each rail to whether the rail has items. The id is missing while these load. If that takes longer
     * than `TIMEOUT`, the value is true until they arrive.
     */
    useFilled: filled.useValue,
    /** Rails of which more is known since their items have arrived, by id. */
    useCompleted: completed.useValue,
    hasFailed: () =>
      !!rails.get().failure || [...contents.values()].some(({ pager }) => pager.get().failure),
    /** Returns the content of a rail. The first call for a rail sends the request for its items. */
    loadOnce(rail: RailData) {
      let content = contents.get(rail.id);
      if (!content) {
        const limit = railKindOf(rail).isFromEngine ? DEFAULT_LIMIT : RAIL_DATA_LIMIT;
        const pager = createPager(
          async (...part) => {
            // `catchUp` may have replaced the record of the rail, which contains the items of a genre rail.
            const newest = find(rail.id) ?? rail;
            const answer = await itemsOf(newest)(...part);
            if (answer.rail) complete(newest, answer.rail);
            return answer;
          },
          { limit },
        );
        content = { pager, offset: 0 };
        contents.set(rail.id, content);
        fill(rail.id, content);
      }
      return content;
    },
    refreshOwnRails,
    /** Called when the page gets the focus, and when the viewer or the connection comes back. */
    async catchUp() {
      if (isOld(rails) || rails.get().failure) await rails.refresh();
      refill((rail, pager) => followsViewer(rail) || isOutdated(pager) || !!pager.get().failure);
    },
    /** Called regularly while the page is open. */
    async stayUpToDate() {
      if (isOld(rails)) await rails.refresh();
      refill((_, pager) => isOutdated(pager, PATIENCE));
    },
  };
}

export type PageRails = ReturnType<typeof createPageRails>;
