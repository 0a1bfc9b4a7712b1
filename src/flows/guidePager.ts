import { createPager } from '#/services/fetching/pager';
import { withPages } from '#/services/fetching/wholeList';
import { getMyBoxEpgByEpoch } from '#/services/guide';
import type { EpgChannel } from '#/services/records/channel';

/** A hundred channels with their programmes are several megabytes. */
const PAGE = 100;

interface GuideQuery {
  /** Programmes that end before this time are left out. In epoch milliseconds. */
  startOf: () => number;
  genre?: string;
  /** The guide opens at this channel, so the first answer has to contain it. */
  selectedId?: string;
}

/** A paginated list of channels with their programmes. */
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
