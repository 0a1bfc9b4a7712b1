import { planType } from '#/constants/account';
import type { getText } from '#/localisation';
import type { RootState } from '#/store';
import { selectAccess, selectCurrentProfile, selectSubscriptions } from '#/store/selectors';
import type { CurrentProfile, PackRecord, SubscriptionRecord } from '#/store/types';
import { accessTo, isRunning, isUsableBy, type PaidTitle } from '#/utils/access';

const isSame = (pack: PackRecord, other: PackRecord) => other.id === pack.id;

/** Packs for a month and for a year have different ids, but the same name. So may the rentals of two films. */
function isSimilar(pack: PackRecord, other: PackRecord) {
  const name = pack.packExts?.displayName;
  const isRental = pack.planType === planType.TVOD;
  return isSame(pack, other) || (!isRental && !!name && other.packExts?.displayName === name);
}

const findRunning = (state: RootState, wanted: PackRecord, isWanted = isSame) =>
  (selectSubscriptions(state) ?? []).filter(
    (one) => isRunning(one) && !!one.pack && isWanted(wanted, one.pack),
  );

function areForOthers(state: RootState, subscriptions: SubscriptionRecord[]) {
  const profileId = selectCurrentProfile(state)?.profileId;
  return subscriptions.length > 0 && !subscriptions.some((one) => isUsableBy(one, profileId));
}

/** Whether the account has a pack, for whichever of its profiles. */
export const selectIsHeld = (pack: PackRecord) => (state: RootState) =>
  findRunning(state, pack).length > 0;

/** Whether the account has a pack that the current profile may not use. */
export const selectIsHeldByOthers = (pack: PackRecord) => (state: RootState) =>
  areForOthers(state, findRunning(state, pack));

/** Returns what the current profile has of the same pack, maybe for another duration. */
export const selectSimilarHeld = (pack: PackRecord) => (state: RootState) =>
  findRunning(state, pack, isSimilar).find((one) =>
    isUsableBy(one, selectCurrentProfile(state)?.profileId),
  );

/**
 * Whether the current profile could be linked to something that the account already has, instead of paying for `pack`.
 * `wanted` is what the pack is bought for, and may be included in another one.
 */
export const selectCanBeLinked = (pack: PackRecord, wanted?: PaidTitle) => (state: RootState) =>
  wanted
    ? selectAccess(wanted)(state) !== 'play' &&
      accessTo(wanted, selectSubscriptions(state), undefined) === 'play'
    : areForOthers(state, findRunning(state, pack, isSimilar));

/** Says how a profile gets a pack that the account already has. Only the account manager can link profiles. */
export const linkAdvice = (text: typeof getText, profile: CurrentProfile | null) =>
  profile?.isDefaultProfile
    ? text('link_profile', { page: text('manage_subscription') })
    : text('please_contact');
