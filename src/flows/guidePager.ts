import { createPager } from '#/services/fetching/pager';
import { withPages } from '#/services/fetching/wholeList';
import { getMyBoxEpgByEpoch } from '#/services/guide';
import type { EpgChannel } from '#/services/readers/channel';

/** Channels in one request. More would be too slow: a hundred with their programmes are several megabytes. */
const PAGE = 100;

interface GuideQuery {
  /** Returns the start of the guide in epoch milliseconds. Programmes that have ended by then are left out. */
  startOf: () => number;
  genre?: string;
  /** The guide opens at this channel, so the first page of the list has to contain it. */
  selectedId?: string;
}

export function createGuidePager({ startOf, genre, selectedId }: GuideQuery) {
  const fetchPage = withPages<EpgChannel>(
    (part) => getMyBoxEpgByEpoch(startOf(), genre, part),
    ({ contentId }) => contentId,
  );
  return createPager<EpgChannel>(
    async (offset, limit) => {
      const channels: EpgChannel[] = [];
      const isMissing = () =>
        offset === 0 && !!selectedId && !channels.some(({ contentId }) => contentId === selectedId);
      let isLast: boolean;
      do {
        const page = await fetchPage({ offset: offset + channels.length, limit });
        channels.push(...page);
        isLast = page.length < limit;
      } while (!isLast && isMissing());
      return { items: channels, total: isLast ? offset + channels.length : 0 };
    },
    { limit: PAGE },
  );
}
