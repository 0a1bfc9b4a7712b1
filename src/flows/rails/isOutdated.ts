import type { Pager } from '#/services/fetching/pager';
import type { RailItem } from '#/services/records/railItem';

/** Milliseconds until the next request if the service still returns a programme that has ended. */
const LAG = 60_000;

/** Whether one of the programmes on air has ended since the list was fetched. */
export function isOutdated(pager: Pager<RailItem>) {
  const now = Date.now();
  const askedAt = pager.askedAt();
  const hasEnded = (end = Number.POSITIVE_INFINITY) =>
    end <= now && (askedAt < end || askedAt < now - LAG);
  return pager.get().items.some(({ endTime }) => hasEnded(endTime));
}
