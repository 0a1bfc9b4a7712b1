import { useCallback } from 'react';
import { useInFront } from '#/services/fetching/refresh';
import { fetchSubscribeDetails } from '#/services/subscriptions';
import { store, useAppSelector } from '#/store';
import type { PackRecord } from '#/store/records';
import { selectAccess, selectIsSignedIn, selectSubscriptions } from '#/store/selectors';
import type { PaidContent } from '#/utils/access';
import { isPast } from '#/utils/dates';
import { selectIsHeld } from './held';

/** Services list a new pack some seconds after they have said that it is paid. */
const LISTED_WITHIN = 30_000;
const ASK_EVERY = 2_000;

let expected: { pack: PackRecord; until: number } | undefined;

/** Nobody is asked to pay again while the pack that they have just paid for isn't listed yet. */
export function expectPack(pack: PackRecord) {
  expected = { pack, until: Date.now() + LISTED_WITHIN };
}

const isStillExpected = () =>
  !!expected && Date.now() < expected.until && !selectIsHeld(expected.pack)(store.getState());

const hasPackRunOut = () =>
  selectSubscriptions(store.getState())?.some(
    ({ state, endDate }) => state === 'ACTIVE' && isPast(endDate),
  );

/** Without an answer the packs that are known count. */
async function askForPacks() {
  try {
    await fetchSubscribeDetails();
  } catch (failure) {
    if (!selectSubscriptions(store.getState())) throw failure;
  }
}

/** Packs are bought on other devices, and run out: nobody is refused on a list that may be hours old. */
const isCertain = (canPlay: boolean) =>
  !selectIsSignedIn(store.getState()) || (canPlay && !hasPackRunOut());

/** What the viewer has to do for a title. Playing costs no request. */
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

/** The same for a page that shows it. */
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
