import { normalize } from '#/components';
import platformFlags from '#/platform/flags';
import type { PlayerModalType } from './constants';
import { scaled } from './scaled';

const sidePanels: PlayerModalType[] = [
  'VIDEO_TRACK',
  'PLAYBACK_SPEED',
  'AUDIO_TRACK',
  'TEXT_TRACK',
  'AUDIO_AND_TEXT_TRACK',
];
if (platformFlags.isTV) sidePanels.push('TROUBLESHOOT');

/** How wide a panel is that lies beside the picture. */
export const sidePanelWidth = (windowWidth: number) =>
  platformFlags.isTV ? normalize(720) : Math.max(Math.round(windowWidth * 0.36), scaled(280));

/** What an open panel covers of the subtitles' line. They make way for it where enough is left of the line. */
export function subtitleInset(panel: PlayerModalType, windowWidth: number) {
  const width = sidePanels.includes(panel) ? sidePanelWidth(windowWidth) : 0;
  return width < windowWidth / 2 ? width : 0;
}
