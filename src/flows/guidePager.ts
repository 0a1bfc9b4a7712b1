import { createPager } from '#/services/fetching/pager';
import { getMyBoxEpgByEpoch } from '#/services/guide';
import type { EpgChannel } from '#/store/records';

/** A hundred channels with their programmes are some megabytes. */
const PAGE = 100;

interface GuideQuery {
  /** What is over before this time is left out. */
  startOf: () => number;
  genre?: string;
  /** The guide opens at this channel, so the first answer waits until it has come. */
  selectedId?: string;
}

/** The channels of a guide with their programmes. */
export const createGuidePager = ({ startOf, genre, selectedId }: GuideQuery) =>
  createPager<EpgChannel>(
    async (offset, limit) => {
      const start = startOf();
      const channels: EpgChannel[] = [];
      const isMissing = () =>
        offset === 0 && !!selectedId && !channels.some(({ contentId }) => contentId === selectedId);
      let isLast: boolean;
      do {
        const from = offset + channels.length;
        const page = await getMyBoxEpgByEpoch(start, genre, { offset: from, limit });
        channels.push(...page);
        isLast = page.length < limit;
      } while (!isLast && isMissing());
      return { items: channels, total: isLast ? offset + channels.length : 0 };
    },
    { limit: PAGE },
  );
