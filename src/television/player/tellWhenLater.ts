import { applyCustomToast } from '#/components';
import { getText } from '#/localisation';
import type { EpgEvent } from '#/services/readers/channel';
import { formatProgrammeTime } from '#/utils/dates';

/**
 * The viewer can also choose programmes that begin later. The channel then opens with its current programme, so a toast
 * says when the chosen one begins.
 */
export function tellWhenLater(programme?: EpgEvent) {
  if (!programme || programme.eventStartUtc <= Date.now()) return;
  const { title, eventStartUtc, eventEndUtc } = programme;
  const time = formatProgrammeTime(eventStartUtc, eventEndUtc, getText);
  applyCustomToast(`${getText('coming_up')}: ${time}`, title);
}
