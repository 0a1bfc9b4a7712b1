import type { SessionRecord } from '#/store/records';
import { hasErrorCode } from './errorCodes';
import type { ServiceFailure } from './failures';
import { type DeviceLimit, toDeviceLimit } from './records/device';

/**
 * A sign-in that waits because the account has reached its device limit. It is kept in memory: route parameters would
 * put its token into addresses and the stored navigation state. A reload loses it.
 */
interface HeldSignIn extends DeviceLimit {
  /** Ends the sign-in with the session that the removal of a device answers with. */
  onSignedIn: (record: SessionRecord) => void;
}

let held: HeldSignIn | undefined;

export const heldSignIn = () => held;

/** To be called without a sign-in when the page that removes devices is left. */
export function holdSignIn(signIn?: HeldSignIn) {
  held = signIn;
}

/** What a refusal at the device limit hands over; nothing for any other failure, or without a token to go on with. */
export function deviceLimitOf(failure: unknown) {
  if (!hasErrorCode(failure, 'ERR_100_125')) return undefined;
  const limit = toDeviceLimit((failure as ServiceFailure).envelope?.data);
  return limit.accessToken ? limit : undefined;
}
