/*
 * Builds the tabs below a title from the lists that the page has, and tells which one is selected.
 * The viewer's choice counts as long as its tab exists, otherwise the first tab is selected.
 */
import { useState } from 'react';
import { CONTENT_LIST_TYPE, V3_CONTENT_TYPE } from '#/constants/content';
import { useText } from '#/localisation';
import type { SoldTitle } from '#/navigation/params';

const { EPISODE_LIST, RECOMMENDED } = CONTENT_LIST_TYPE;

interface Lists {
  hasSeasons: boolean;
  hasRecommendations: boolean;
}

export function useTabs(
  { contentId, contentType }: SoldTitle,
  { hasSeasons, hasRecommendations }: Lists,
) {
  const text = useText();
  const [chosen, handleTabChange] = useState<string>();
  const isSport = contentType !== V3_CONTENT_TYPE.SERIES && contentId.startsWith('sports_');

  const tabs = [];
  if (hasSeasons) tabs.push({ key: EPISODE_LIST, title: text('episode_list') });
  if (hasRecommendations) {
    const title = text(isSport ? 'recommended_sports' : 'more_like_this');
    tabs.push({ key: RECOMMENDED, title });
  }
  // Worked out on each render, because the lists can arrive one after the other: recommendations
  // alone are selected at first, and the episodes take over once they are there, unless the viewer
  // has chosen a tab.
  const selectedTab = (tabs.find(({ key }) => key === chosen) ?? tabs[0])?.key;
  return { tabs, selectedTab, handleTabChange, showsEpisodes: selectedTab === EPISODE_LIST };
}
