import { useEffect, useState } from 'react';
import { parseRailData } from '#/components';
import type { ContentMeta } from '#/services/content';
import { useLatest } from '#/services/latest';
import { fetchRecommendationContentData, type RailItem } from '#/services/pages';

/** Titles like the one on the page. Without them the page does well, too. */
export function useRecommendations(contentData?: ContentMeta) {
  const [recommended, setRecommended] = useState<RailItem[]>([]);
  const latest = useLatest();

  useEffect(() => {
    const { genre, audioLanguages, contentId, contentType = '' } = contentData ?? {};
    if (!genre || !audioLanguages) return;
    latest(
      fetchRecommendationContentData({
        contentType,
        contentId,
        genres: genre,
        languages: audioLanguages,
        useCase: '',
      }),
    ).then(
      ({ items }) => setRecommended(parseRailData(items)),
      () => {},
    );
  }, [contentData, latest]);

  return recommended;
}
