import type { Pager } from '#/services/fetching/pager';
import { LONGEST_AGE } from '#/services/fetching/refresh';
import type { RailItem } from '#/services/readers/railItem';

/** Milliseconds until the list is requested again if the service has returned a programme that had already ended. */
const LAG = 60_000;

/**
 * How long an open page still shows a programme that has ended, in milliseconds. Each device has its own value, because
 * the service couldn't answer all of them at once.
 */
export const PATIENCE = Math.random() * 60_000;

/** Whether the list is hours old, so that it may lack new films. */
export const isOld = ({ askedAt }: Pick<Pager<unknown>, 'askedAt'>) =>
  Date.now() - askedAt() > LONGEST_AGE;

/**
 * Whether the list has to be fetched again, because it is old or one of its programmes ended `patience` milliseconds
 * ago.
 */
export function isOutdated(pager: Pager<RailItem>, patience = 0) {
  const now = Date.now();
  const askedAt = pager.askedAt();
  const hasEnded = (end = Number.POSITIVE_INFINITY) =>
    end + patience <= now && (askedAt < end || askedAt < now - LAG);
  return isOld(pager) || pager.get().items.some(({ endTime }) => hasEnded(endTime));
}
