import type { CallbackData } from '#/components';
import { openContent } from '#/flows/openContent';
import { reportClick } from '#/flows/search/reports';

/** Opens what was found, suggested or recommended; an episode opens its series at the right season. */
export function openFound(card: CallbackData, typed: string) {
  reportClick(card, typed);
  openContent(card, { fromScreen: 'Search Page' });
}
