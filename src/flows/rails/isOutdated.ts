import type { Pager } from '#/services/fetching/pager';
import type { RailItem } from '#/services/records/railItem';

/** Milliseconds until a retry when the service still names a programme that is over. */
const LAG = 60_000;

/** Whether a programme that the list shows as on air has ended since it was asked for. */
export function isOutdated(pager: Pager<RailItem>) {
  const now = Date.now();
  const askedAt = pager.askedAt();
  const hasEnded = (end = Number.POSITIVE_INFINITY) =>
    end <= now && (askedAt < end || askedAt < now - LAG);
  return pager.get().items.some(({ endTime }) => hasEnded(endTime));
}
