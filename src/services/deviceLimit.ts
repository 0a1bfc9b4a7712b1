import type { SessionRecord } from '#/store/records';
import { hasErrorCode } from './errorCodes';
import type { ServiceFailure } from './failures';
import { type DeviceLimit, toDeviceLimit } from './records/device';

/**
 * A sign-in that waits because the account has reached its device limit. It isn't passed by route parameters, because
 * the navigation state would keep its token. A reload loses it.
 */
interface HeldSignIn extends DeviceLimit {
  /** Called with the session that the service sends after a device was removed. */
  onSignedIn: (record: SessionRecord) => void;
}

let held: HeldSignIn | undefined;

export const heldSignIn = () => held;

/** Call it without an argument when the page that removes devices unmounts, so that the sign-in is forgotten. */
export function holdSignIn(signIn?: HeldSignIn) {
  held = signIn;
}

/**
 * If a sign-in failed at the device limit: the account's devices and the token for removing one. Otherwise undefined.
 */
export function deviceLimitOf(failure: unknown) {
  if (!hasErrorCode(failure, 'ERR_100_125')) return undefined;
  const limit = toDeviceLimit((failure as ServiceFailure).envelope?.data);
  return limit.accessToken ? limit : undefined;
}
