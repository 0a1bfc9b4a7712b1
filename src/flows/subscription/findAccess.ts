import { useCallback } from 'react';
import { useInFront } from '#/services/fetching/refresh';
import { subscriberId } from '#/services/session';
import { fetchSubscribeDetails } from '#/services/subscriptions';
import { store, useAppSelector } from '#/store';
import {
  selectAccess,
  selectIsSignedIn,
  selectShownAccess,
  selectSubscriptions,
} from '#/store/selectors';
import type { PackRecord } from '#/store/types';
import { isRunning, type PaidTitle } from '#/utils/access';
import { isPast } from '#/utils/dates';
import { selectIsHeld } from './held';

/** How long a service may take to list a pack after its payment, in milliseconds. */
export const LISTED_WITHIN = 600_000;
/** How long `findAccess` waits for the pack of a recent payment, in milliseconds. */
const LONGEST_WAIT = 30_000;
const ASK_EVERY = 2_000;

let expected: { pack: PackRecord; account?: string; until: number } | undefined;

/** Call this after a payment. `findAccess` then waits for the new pack instead of asking the viewer to pay again. */
export function expectPack(pack: PackRecord) {
  expected = { pack, account: subscriberId(), until: Date.now() + LISTED_WITHIN };
}

const isStillExpected = () =>
  !!expected &&
  expected.account === subscriberId() &&
  Date.now() < expected.until &&
  !selectIsHeld(expected.pack)(store.getState());

const hasPackRunOut = () =>
  selectSubscriptions(store.getState())?.some((one) => isRunning(one) && isPast(one.endDate));

/** Fetches the subscriptions. If that fails, the known ones stay in use. */
async function askForPacks() {
  try {
    await fetchSubscribeDetails();
  } catch (failure) {
    if (!selectSubscriptions(store.getState())) throw failure;
  }
}

/**
 * Says whether the viewer may watch something. Whatever plays, offers or sells a title asks this. Fetches the
 * subscriptions unless the known ones already give access, because another device may have bought a pack.
 */
export async function findAccess(title: PaidTitle) {
  const access = () => selectAccess(title)(store.getState());
  const isCertain = access() === 'play' && !hasPackRunOut();
  if (isCertain || !selectIsSignedIn(store.getState())) return access();
  await askForPacks();
  const end = Date.now() + LONGEST_WAIT;
  while (access() !== 'play' && isStillExpected()) {
    await new Promise((resolve) => setTimeout(resolve, ASK_EVERY));
    await askForPacks();
    // The service may never list the pack, so later calls don't wait for it again.
    if (Date.now() > end) expected = undefined;
  }
  return access();
}

/**
 * Fetches the subscriptions each time the page gets the focus. Another device may have bought a pack, or taken it from
 * this profile.
 */
export const useCurrentPacks = () =>
  useInFront(
    useCallback(() => {
      if (selectIsSignedIn(store.getState())) askForPacks().catch(() => {});
    }, []),
  );

/** Like `findAccess`, for pages that show the answer. */
export function useAccess(title?: PaidTitle) {
  useCurrentPacks();
  return useAppSelector((state) => title && selectShownAccess(title)(state));
}
