import { normalize } from '#/components';
import platformFlags from '#/platform/flags';
import type { PlayerModalType } from './constants';
import { optionPanels } from './controls/useOptionLists';
import { scaled } from './scaled';

const isSidePanel = (panel: PlayerModalType) =>
  panel in optionPanels || (platformFlags.isTV && panel === 'TROUBLESHOOT');

export const sidePanelWidth = (windowWidth: number) =>
  platformFlags.isTV ? normalize(720) : Math.max(Math.round(windowWidth * 0.36), scaled(280));

/**
 * Returns how far the subtitles move to the left, so that an open side panel doesn't cover them. They don't move if the
 * panel takes half of the width or more, because the rest would be too narrow for them.
 */
export function subtitleInset(panel: PlayerModalType, windowWidth: number) {
  const width = isSidePanel(panel) ? sidePanelWidth(windowWidth) : 0;
  return width < windowWidth / 2 ? width : 0;
}
