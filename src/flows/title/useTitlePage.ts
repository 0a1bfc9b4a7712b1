import { useEffect } from 'react';
import { type RouteParams, useAppNavigation } from '#/navigation/params';
import { usePlacedResume } from './usePlacedResume';
import { useResume } from './useResume';
import { useSeason } from './useSeason';
import { useTitle } from './useTitle';
import { useWatch } from './useWatch';

/** Phones and televisions share this state of their pages for films and series. */
export function useTitlePage({
  contentId,
  contentType = '',
  plays,
  ...wanted
}: RouteParams['DetailsPage']) {
  const title = useTitle({ contentId, contentType: contentType.toLowerCase() });
  const { contentData, seasons, isLoaded } = title;
  const resume = usePlacedResume(useResume(contentData), seasons);
  const onShow = useSeason(seasons, wanted, resume.recentContentWatched);
  const watching = useWatch({ contentData, seasons, ...onShow, resume });
  const navigation = useAppNavigation();

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the title has loaded
  useEffect(() => {
    if (!plays || !isLoaded) return;
    // If `plays` stayed set, the browser's back button would return to this page and start the player again.
    navigation.setParams({ plays: undefined });
    const { episodeId, ...numbers } = wanted;
    watching.watch(episodeId ? { id: episodeId, ...numbers } : undefined);
  }, [plays, isLoaded]);

  return { ...title, ...watching, resume, onShow };
}
