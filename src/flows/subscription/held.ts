import type { getText } from '#/localisation';
import type { RootState } from '#/store';
import type { CurrentProfile, PackRecord } from '#/store/records';
import { selectCurrentProfile, selectSubscriptions } from '#/store/selectors';
import { isRunning, isUsableBy } from '#/utils/access';

type Comparison = (pack: PackRecord) => boolean;

const isSame =
  ({ id }: PackRecord): Comparison =>
  (other) =>
    other.id === id;

/** Packs for a month and for a year have different ids, but the same name. */
const isSimilar =
  ({ id, packExts }: PackRecord): Comparison =>
  (other) =>
    other.id === id || (!!packExts && other.packExts?.displayName === packExts.displayName);

const runningPacks = (state: RootState, isWanted: Comparison) =>
  (selectSubscriptions(state) ?? []).filter(
    (one) => isRunning(one) && !!one.pack && isWanted(one.pack),
  );

const selectIsForOthers = (isWanted: Comparison) => (state: RootState) => {
  const running = runningPacks(state, isWanted);
  const profileId = selectCurrentProfile(state)?.profileId;
  return running.length > 0 && !running.some((one) => isUsableBy(one, profileId));
};

/** Whether the account has a pack, for whichever of its profiles. */
export const selectIsHeld = (pack: PackRecord) => (state: RootState) =>
  runningPacks(state, isSame(pack)).length > 0;

/** Whether the account has a pack that the current profile may not use. */
export const selectIsHeldByOthers = (pack: PackRecord) => selectIsForOthers(isSame(pack));

/**
 * Whether the current profile could be linked to a pack of the account instead of paying for this one. The account's
 * pack may have another duration.
 */
export const selectCanBeLinked = (pack: PackRecord) => selectIsForOthers(isSimilar(pack));

/** Says how a profile gets a pack that the account already has. Only the account manager can link profiles. */
export const linkAdvice = (text: typeof getText, profile: CurrentProfile | null) =>
  profile?.isDefaultProfile
    ? text('link_profile', { page: text('manage_subscription') })
    : text('please_contact');
