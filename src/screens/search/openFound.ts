/*
 * Reports the click on a found card with the typed text, then opens its content.
 */
import type { CallbackData } from '#/components';
import { openContent } from '#/flows/openContent';
import { reportClick } from '#/flows/search/reports';

export function openFound(card: CallbackData, typed: string) {
  reportClick(card, typed);
  openContent(card, { fromScreen: 'Search Page' });
}
