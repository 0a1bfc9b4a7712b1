import { DEFAULT_LIMIT, ORIENTATIONS, RAIL_DATA_LIMIT, RAIL_TYPES_V3 } from '#/constants/rails';
import { createPager, type Pager } from '#/services/fetching/pager';
import { fetchDataByLinkId } from '#/services/pages';
import type { RailData } from '#/services/records/rail';
import type { RailItem } from '#/services/records/railItem';
import { sharedValue } from '#/utils/sharedValue';
import { isOutdated } from './isOutdated';
import { itemsOf, railKindOf } from './railKinds';

/** A rail's items and scroll position. Both are kept when the rail unmounts, far out of sight. */
export interface RailContent {
  pager: Pager<RailItem>;
  offset: number;
}

/** After this timeout, in milliseconds, the rails below are drawn without waiting for this one. */
const TIMEOUT = 1500;

/** Progress bars need the width of a landscape card. */
const asDrawn = (rail: RailData): RailData =>
  rail.railType === RAIL_TYPES_V3.CONTINUE_WATCHING
    ? { ...rail, orientation: ORIENTATIONS.LANDSCAPE }
    : rail;

const followsViewer = (rail: RailData) => !!railKindOf(rail).followsViewer;

/** A page whose rails come ten at a time, each with items of its own. A sport's page belongs to a category. */
export function createPageRails(linkToPage: string, categoryId?: string) {
  const rails = createPager<RailData>(async (offset, limit) => {
    const { results, totalResults } = await fetchDataByLinkId(categoryId || linkToPage, {
      offset,
      limit,
      pageCategoryId: categoryId && linkToPage,
    });
    return { items: results.map(asDrawn), total: totalResults };
  });
  const contents = new Map<string, RailContent>();
  const filled = sharedValue<Record<string, boolean>>({});

  const mark = (id: string, isFilled: boolean) => filled.set({ ...filled.get(), [id]: isFilled });

  async function fill(id: string, content: RailContent) {
    const { pager } = content;
    const timer = setTimeout(() => filled.get()[id] ?? mark(id, true), TIMEOUT);
    await pager.refresh();
    clearTimeout(timer);
    mark(id, pager.get().items.length > 0);
  }

  return {
    rails,
    /** By rail id, whether there is anything in it; nothing while that isn't known. */
    useFilled: filled.useValue,
    /** Whether something on the page did not come. */
    hasFailed: () =>
      !!rails.get().failure || [...contents.values()].some(({ pager }) => pager.get().failure),
    /** Asks for a rail's items when it is needed first. */
    contentOf(rail: RailData) {
      let content = contents.get(rail.id);
      if (!content) {
        const limit = railKindOf(rail).isFromEngine ? DEFAULT_LIMIT : RAIL_DATA_LIMIT;
        const pager = createPager(itemsOf(rail), { limit });
        content = { pager, offset: 0 };
        contents.set(rail.id, content);
        fill(rail.id, content);
      }
      return content;
    },
    /** Asks again for the rails that the viewer may have changed meanwhile. */
    refreshOwnRails() {
      for (const rail of rails.get().items.filter(followsViewer)) {
        const content = contents.get(rail.id);
        if (content) fill(rail.id, content);
      }
    },
    /** Asks again for what is on air, once one of its programmes has ended. */
    refreshOutdated() {
      for (const [id, content] of contents) {
        if (isOutdated(content.pager)) fill(id, content);
      }
    },
    /** Asks again for what did not come, but not for the rails that `refreshOwnRails` asks for at the same time. */
    retry() {
      for (const rail of rails.get().items.filter((one) => !followsViewer(one))) {
        const content = contents.get(rail.id);
        if (content?.pager.get().failure) fill(rail.id, content);
      }
    },
  };
}

export type PageRails = ReturnType<typeof createPageRails>;
