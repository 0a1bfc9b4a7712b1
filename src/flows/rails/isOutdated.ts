import type { Pager } from '#/services/fetching/pager';
import type { RailItem } from '#/services/records/railItem';

/** Milliseconds until the list is requested again if the service has returned a programme that had already ended. */
const LAG = 60_000;

/** Whether the list has to be fetched again, because one of its programmes has ended. */
export function isOutdated(pager: Pager<RailItem>) {
  const now = Date.now();
  const askedAt = pager.askedAt();
  const hasEnded = (end = Number.POSITIVE_INFINITY) =>
    end <= now && (askedAt < end || askedAt < now - LAG);
  return pager.get().items.some(({ endTime }) => hasEnded(endTime));
}
