import type { SessionRecord } from '#/store/types';
import { hasErrorCode } from './errorCodes';
import type { ServiceFailure } from './failures';
import { type DeviceLimit, toDeviceLimit } from './readers/device';

/** A sign-in at the device limit. It waits until the viewer has removed a device. */
interface HeldSignIn extends DeviceLimit {
  onSignedIn: (record: SessionRecord) => void;
}

/** Not a route parameter, because the browser's forward button would reopen the list of devices with an old token. */
let held: HeldSignIn | undefined;

export const heldSignIn = () => held;

/** Call it without an argument to forget the sign-in, as `useDeviceLimit` does when its page unmounts. */
export function holdSignIn(signIn?: HeldSignIn) {
  held = signIn;
}

export function deviceLimitOf(failure: unknown) {
  if (!hasErrorCode(failure, 'ERR_100_125')) return undefined;
  const limit = toDeviceLimit((failure as ServiceFailure).envelope?.data);
  return limit.accessToken ? limit : undefined;
}
