import { useEffect, useState } from 'react';
import { onConnectionBack } from '#/platform/network';
import { useLatest } from '#/services/fetching/latest';
import { fetchRecommendationContentData } from '#/services/pages';
import type { RailItem } from '#/services/records/railItem';
import type { ContentMeta } from '#/services/records/title';

export async function fetchTitlesLike({
  contentType = '',
  contentId,
  genre,
  audioLanguages,
}: ContentMeta) {
  const { items } = await fetchRecommendationContentData({
    contentType,
    contentId,
    genres: genre,
    languages: audioLanguages,
    useCase: '',
  });
  return items;
}

/** The page is useful without recommendations, so a failure shows no message. */
export function useRecommendations(contentData?: ContentMeta) {
  const [recommended, setRecommended] = useState<RailItem[]>([]);
  const [failedFor, setFailedFor] = useState<ContentMeta>();
  const latest = useLatest();

  useEffect(() => {
    if (!contentData?.genre || !contentData.audioLanguages) return;
    if (failedFor === contentData) return onConnectionBack(() => setFailedFor(undefined));
    latest(fetchTitlesLike(contentData)).then(setRecommended, () => setFailedFor(contentData));
  }, [contentData, failedFor, latest]);

  return recommended;
}
