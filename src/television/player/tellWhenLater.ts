import { applyCustomToast } from '#/components';
import { getText } from '#/localisation';
import type { EpgEvent } from '#/services/records/channel';
import { formatProgrammeTime } from '#/utils/dates';

/** A channel plays what is on air. Who has chosen what comes later reads when that is. */
export function tellWhenLater(programme?: EpgEvent) {
  if (!programme || programme.eventStartUtc <= Date.now()) return;
  const { title, eventStartUtc, eventEndUtc } = programme;
  const time = formatProgrammeTime(eventStartUtc, eventEndUtc, getText);
  applyCustomToast(`${getText('coming_up')}: ${time}`, title);
}
