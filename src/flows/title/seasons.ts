import { fetchEpisodeList } from '#/services/content';
import { createPager, type Pager } from '#/services/fetching/pager';
import { fetchWhole } from '#/services/fetching/wholeList';
import type { ContentMeta, Episode, EpisodeNumbers, Season } from '#/services/readers/title';

/** A season or, in a series without seasons (`isOpen`), a group of episodes. */
export interface SeasonEntry {
  id: string;
  seasonNumber?: number;
  seasonName?: string;
  /** Only for a group: how many episodes of the series come before it. */
  start?: number;
  episodeCount: number;
  episodes: Pager<Episode>;
  fetchFirst: () => Promise<Episode | undefined>;
  fetchAll: () => Promise<Episode[]>;
  holds: (numbers: EpisodeNumbers) => boolean;
}

const PAGE = 10;
const LARGEST_PAGE = 100;

interface EpisodeRange {
  contentType: 'season_episode' | 'series_episode';
  contentId: string;
  start?: number;
  count: number;
  limit: number;
}

function episodesIn({ contentType, contentId, start = 0, count, limit }: EpisodeRange) {
  const isGroup = contentType === 'series_episode';
  const fetchPage = (offset: number, size: number) =>
    fetchEpisodeList({
      contentType,
      contentId,
      // The service doesn't know these groups: a larger page would continue with episodes of the next group.
      limit: isGroup ? Math.min(size, limit) : size,
      offset: start + offset,
    });
  return {
    episodeCount: count,
    episodes: createPager(
      async (offset, size) => ({ items: await fetchPage(offset, size), total: count }),
      { limit },
    ),
    fetchFirst: async () => (await fetchPage(0, 1))[0],
    fetchAll: () =>
      fetchWhole(
        LARGEST_PAGE,
        (part) => fetchPage(part.offset, part.limit),
        ({ contentId }) => contentId,
      ),
  };
}

const ofSeason = ({ id, seasonNumber, seasonName, episodeCount = 0 }: Season): SeasonEntry => ({
  id,
  seasonNumber,
  seasonName,
  ...episodesIn({
    contentType: 'season_episode',
    contentId: id,
    count: episodeCount,
    limit: PAGE,
  }),
  holds: (numbers) =>
    numbers.seasonId === id || (!!seasonNumber && numbers.seasonNumber === seasonNumber),
});

/** Leaves out seasons without episodes. If the series has no seasons (`isOpen`), returns groups of episodes. */
export function seasonsOf({
  contentId,
  isOpen,
  seasonList = [],
  episodeDetails = {},
}: ContentMeta): SeasonEntry[] {
  if (!isOpen) return seasonList.filter(({ episodeCount }) => episodeCount).map(ofSeason);

  const { episodeGrouping = [], episodeOffset } = episodeDetails;
  const limit = episodeOffset || PAGE;
  // Televisions don't get the count. Then the last group may have fewer episodes than this.
  const { episodeCount = episodeGrouping.length * limit } = episodeDetails;
  return episodeGrouping.slice(0, Math.ceil(episodeCount / limit)).map((seasonName, index) => {
    const start = index * limit;
    const count = Math.min(limit, episodeCount - start);
    return {
      id: `${start}`,
      seasonName,
      start,
      ...episodesIn({ contentType: 'series_episode', contentId, start, count, limit }),
      holds: ({ episodeNumber = 0 }) => episodeNumber > start && episodeNumber <= start + count,
    };
  });
}

/** Looks for an episode in all seasons. Only needed if nothing but its id is known. */
export async function findInSeasons(
  seasons: SeasonEntry[],
  episodeId: string,
): Promise<Episode | undefined> {
  for (const { seasonNumber, fetchAll } of seasons) {
    const found = (await fetchAll()).find(({ contentId }) => contentId === episodeId);
    if (found) return { seasonNumber, ...found };
  }
  return undefined;
}
