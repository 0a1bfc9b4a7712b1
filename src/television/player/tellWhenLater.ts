import { applyCustomToast } from '#/components';
import { getText } from '#/localisation';
import type { EpgEvent } from '#/services/records/channel';
import { formatProgrammeTime } from '#/utils/dates';

/**
 * If the viewer has chosen a programme that isn't on air yet, a toast says when it begins. Until then the channel shows
 * another one.
 */
export function tellWhenLater(programme?: EpgEvent) {
  if (!programme || programme.eventStartUtc <= Date.now()) return;
  const { title, eventStartUtc, eventEndUtc } = programme;
  const time = formatProgrammeTime(eventStartUtc, eventEndUtc, getText);
  applyCustomToast(`${getText('coming_up')}: ${time}`, title);
}
