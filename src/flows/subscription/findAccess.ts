import { useCallback } from 'react';
import { useInFront } from '#/services/fetching/refresh';
import { fetchSubscribeDetails } from '#/services/subscriptions';
import { store, useAppSelector } from '#/store';
import type { PackRecord } from '#/store/records';
import { selectAccess, selectIsSignedIn, selectSubscriptions } from '#/store/selectors';
import type { PaidContent } from '#/utils/access';
import { isPast } from '#/utils/dates';
import { selectIsHeld } from './held';

/** After a payment, it can take this many milliseconds until the service lists the new pack. */
const LISTED_WITHIN = 30_000;
const ASK_EVERY = 2_000;

let expected: { pack: PackRecord; until: number } | undefined;

/** Call this after a payment. `findAccess` then waits for the new pack instead of asking the viewer to pay again. */
export function expectPack(pack: PackRecord) {
  expected = { pack, until: Date.now() + LISTED_WITHIN };
}

const isStillExpected = () =>
  !!expected && Date.now() < expected.until && !selectIsHeld(expected.pack)(store.getState());

const hasPackRunOut = () =>
  selectSubscriptions(store.getState())?.some(
    ({ state, endDate }) => state === 'ACTIVE' && isPast(endDate),
  );

/** Fetches the subscriptions. If that fails, the known ones stay in use. */
async function askForPacks() {
  try {
    await fetchSubscribeDetails();
  } catch (failure) {
    if (!selectSubscriptions(store.getState())) throw failure;
  }
}

/**
 * Whether the known subscriptions are enough to decide. Before the viewer is asked to pay, they are fetched again: a
 * pack may have been bought on another device.
 */
const isCertain = (canPlay: boolean) =>
  !selectIsSignedIn(store.getState()) || (canPlay && !hasPackRunOut());

/** Finds out what the viewer has to do to watch a title. Sends no request if the known subscriptions include it. */
export async function findAccess(title: PaidContent, episode?: PaidContent) {
  const access = () => selectAccess(title, episode)(store.getState());
  if (isCertain(access() === 'play')) return access();
  await askForPacks();
  while (access() !== 'play' && isStillExpected()) {
    await new Promise((resolve) => setTimeout(resolve, ASK_EVERY));
    await askForPacks();
  }
  return access();
}

/** Like `findAccess`, for a component: it renders again when the result changes. */
export function useAccess(title: PaidContent) {
  const access = useAppSelector(selectAccess(title));
  const canPlay = access === 'play';
  useInFront(
    useCallback(() => {
      if (!isCertain(canPlay)) askForPacks().catch(() => {});
    }, [canPlay]),
  );
  return access;
}
