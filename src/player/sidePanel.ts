import { normalize } from '#/components';
import platformFlags from '#/platform/flags';
import type { PlayerModalType } from './constants';
import { optionPanels } from './controls/useOptionLists';
import { scaled } from './scaled';

const isSidePanel = (panel: PlayerModalType) =>
  panel in optionPanels || (platformFlags.isTV && panel === 'TROUBLESHOOT');

/** How wide a panel is that lies beside the picture. */
export const sidePanelWidth = (windowWidth: number) =>
  platformFlags.isTV ? normalize(720) : Math.max(Math.round(windowWidth * 0.36), scaled(280));

/** What an open panel covers of the subtitles' line. They make way for it where enough is left of the line. */
export function subtitleInset(panel: PlayerModalType, windowWidth: number) {
  const width = isSidePanel(panel) ? sidePanelWidth(windowWidth) : 0;
  return width < windowWidth / 2 ? width : 0;
}
