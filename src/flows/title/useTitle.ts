/*
 * Loads a title and builds its seasons. `useTitle` fetches through `openTitle`, which also records
 * the visit to the page, while `fetchTitle` alone doesn't. Until the answer arrives, the page gets
 * what was already known about the title, and no seasons.
 */
import { cleverTapEvents, recordEvent } from '#/analytics';
import { preloadPlayer } from '#/navigation/openPlayer';
import type { SoldTitle } from '#/navigation/params';
import { fetchContentData } from '#/services/content';
import { useFetched } from '#/services/fetching/fetched';
import { useAfterHours } from '#/services/fetching/refresh';
import type { ContentMeta } from '#/services/readers/title';
import { type SeasonEntry, seasonsOf } from './seasons';

/**
 * One shared array, because a new one on each render would restart the effects that depend on
 * `seasons`, such as the one in `usePlacedResume`.
 */
const noSeasons: SeasonEntry[] = [];

export async function fetchTitle(known: SoldTitle) {
  const contentData = await fetchContentData(known);
  preloadPlayer();
  return { contentData, seasons: seasonsOf(contentData) };
}

async function openTitle(known: SoldTitle) {
  const answer = await fetchTitle(known);
  const { contentId, title, genre } = answer.contentData;
  recordEvent(cleverTapEvents.PLAYING_CONTENT_PAGE, {
    ContentType: 'VOD',
    ContentID: contentId,
    ContentTitle: title,
    ContentGenre: genre?.toString(),
  });
  return answer;
}

export function useTitle(known: SoldTitle) {
  const { answer, failure, reload, renew } = useFetched(() => openTitle(known));
  // There may be new episodes.
  useAfterHours(renew);
  const contentData: ContentMeta = answer?.contentData ?? { ...known };
  return {
    contentData,
    seasons: answer?.seasons ?? noSeasons,
    isLoaded: !!answer,
    failure,
    reload,
  };
}
