/*
 * Fetches titles similar to the one on the page and keeps them in state. `fetchTitlesLike` asks
 * for recommendations and, on televisions, searches by genre if the service refuses. The hook
 * remembers for which title this failed and tries again once the connection is back.
 */
import { useEffect, useState } from 'react';
import platformFlags from '#/platform/flags';
import { onConnectionBack } from '#/platform/network';
import { isRefusal } from '#/services/failures';
import { useLatest } from '#/services/fetching/latest';
import { fetchRecommendationContentData } from '#/services/pages';
import type { RailItem } from '#/services/readers/railItem';
import type { ContentMeta } from '#/services/readers/title';
import { searchByGenre } from '#/services/search';

export async function fetchTitlesLike({
  contentType = '',
  contentId,
  genre,
  audioLanguages,
}: ContentMeta) {
  try {
    const { items } = await fetchRecommendationContentData({
      contentType,
      contentId,
      genres: genre,
      languages: audioLanguages,
      useCase: '',
    });
    return items;
  } catch (failure) {
    // Not every platform has recommendations for televisions.
    if (!platformFlags.isTV || !genre || !isRefusal(failure)) throw failure;
    const found = await searchByGenre(genre);
    // A search by genre can find the title itself, so that is left out. An item's own
    // `contentType` replaces the title's, because it is spread last.
    return found.filter(({ id }) => id !== contentId).map((item) => ({ contentType, ...item }));
  }
}

/** The page is useful without recommendations, so a failure shows no message. */
export function useRecommendations(contentData?: ContentMeta) {
  const [recommended, setRecommended] = useState<RailItem[]>([]);
  const [failedFor, setFailedFor] = useState<ContentMeta>();
  const latest = useLatest();

  useEffect(() => {
    if (!contentData?.genre || !(contentData.audioLanguages || platformFlags.isTV)) return;
    // A failure sets `failedFor`, and the effect runs again but only waits. Clearing it runs the
    // effect once more, which then fetches.
    if (failedFor === contentData) return onConnectionBack(() => setFailedFor(undefined));
    latest(fetchTitlesLike(contentData)).then(setRecommended, () => setFailedFor(contentData));
  }, [contentData, failedFor, latest]);

  return recommended;
}
