import type { RootState } from '#/store';
import type { PackRecord } from '#/store/records';
import { selectCurrentProfile, selectSubscriptions } from '#/store/selectors';
import { isFor, isRunning } from '#/utils/access';

const runningSubscription = (pack: PackRecord, state: RootState) =>
  selectSubscriptions(state)?.find(
    (one) => isRunning(one) && !!one.pack && one.pack.id === pack.id,
  );

/** Whether the account has a pack, for whichever of its profiles. */
export const selectIsHeld = (pack: PackRecord) => (state: RootState) =>
  !!runningSubscription(pack, state);

/** Whether the account has a pack that the current profile may not use. */
export const selectIsHeldByOthers = (pack: PackRecord) => (state: RootState) => {
  const running = runningSubscription(pack, state);
  return !!running && !isFor(running, selectCurrentProfile(state)?.profileId);
};
