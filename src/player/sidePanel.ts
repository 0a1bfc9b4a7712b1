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
 * Returns how far the subtitles have to move to the left to make room for an open panel. If less than half of the width
 * would be left for them, they don't move.
 */
export function subtitleInset(panel: PlayerModalType, windowWidth: number) {
  const width = isSidePanel(panel) ? sidePanelWidth(windowWidth) : 0;
  return width < windowWidth / 2 ? width : 0;
}
