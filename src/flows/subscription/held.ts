import { store } from '#/store';
import type { PackRecord } from '#/store/records';
import { selectCurrentProfile, selectSubscriptions } from '#/store/selectors';

/** The account's subscription to a pack, if it runs. */
const runningSubscription = (pack: PackRecord) =>
  selectSubscriptions(store.getState())?.find(
    (subscription) => subscription.state === 'ACTIVE' && subscription.pack?.id === pack.id,
  );

/** The account has paid for it already. */
export const isHeld = (pack: PackRecord) => !!runningSubscription(pack);

/** It has, but for other profiles. */
export function isHeldByOthers(pack: PackRecord) {
  const profileId = selectCurrentProfile(store.getState())?.profileId;
  return runningSubscription(pack)?.applicableProfiles?.includes(`${profileId}`) === false;
}
