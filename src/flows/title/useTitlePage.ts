import { useEffect } from 'react';
import { type RouteParams, useAppNavigation } from '#/navigation/params';
import { useResume } from './useResume';
import { useSeason } from './useSeason';
import { useTitle } from './useTitle';
import { useWatch } from './useWatch';

/** What the page of a title is made of, on every device: the title, the season on show, and the way into the player. */
export function useTitlePage({
  contentId,
  contentType = '',
  plays,
  ...wanted
}: RouteParams['DetailsPage']) {
  const title = useTitle({ contentId, contentType: contentType.toLowerCase() });
  const { contentData, seasons, isLoaded } = title;
  const resume = useResume(contentData);
  const onShow = useSeason(seasons, wanted, resume.recentContentWatched);
  const watching = useWatch({ contentData, seasons, ...onShow, resume });
  const navigation = useAppNavigation();

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it is known what there is to play
  useEffect(() => {
    if (!plays || !isLoaded) return;
    // Or the page would play again when a browser brings it back.
    navigation.setParams({ plays: undefined });
    const { episodeId, ...place } = wanted;
    watching.watch(episodeId ? { id: episodeId, ...place } : undefined);
  }, [plays, isLoaded]);

  return { ...title, ...watching, resume, onShow };
}
