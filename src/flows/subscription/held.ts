import type { RootState } from '#/store';
import type { PackRecord } from '#/store/records';
import { selectCurrentProfile, selectSubscriptions } from '#/store/selectors';
import { isFor } from '#/utils/access';

/** The account's subscription to a pack, if it runs. */
const runningSubscription = (pack: PackRecord, state: RootState) =>
  selectSubscriptions(state)?.find(
    (one) => one.state === 'ACTIVE' && !!one.pack && one.pack.id === pack.id,
  );

/** The account has paid for it already. */
export const selectIsHeld = (pack: PackRecord) => (state: RootState) =>
  !!runningSubscription(pack, state);

/** It has, but for other profiles. */
export const selectIsHeldByOthers = (pack: PackRecord) => (state: RootState) => {
  const running = runningSubscription(pack, state);
  return !!running && !isFor(running, selectCurrentProfile(state)?.profileId);
};
