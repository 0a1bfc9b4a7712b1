/*
 * Finishes sign-ins and handles token refresh, sign-out and the removal of devices. A sign-in
 * either registers the device and issues tokens, or, at the device limit, hands out a limit token
 * that remembers the account and the waiting device. Removing devices with that token resumes the
 * same sign-in. The device list of the account, its playback session and its tokens have to change
 * together, which is why sign-out also goes through `removeDevices`.
 */
import { type Call, ok, post, refuse } from '../routes';
import type { Account, Device } from './account';
import { deviceOf, textOf, userDetails } from './identity';
import { bearerToken, endSessions, issueTokens, newToken, redeemRefreshToken } from './state';

const registerDevice = (account: Account, device: Device) => {
  // Drops an older entry with the same id, so a repeated sign-in doesn't use up another place.
  // With devices a and b, a sign-in from b gives b, a.
  const others = account.devices.filter(({ device_id }) => device_id !== device.device_id);
  account.devices = [device, ...others];
};

/**
 * A known device passes even when the list is full: with a limit of 5 and five devices, only a
 * sixth id is stopped.
 */
export const isAtDeviceLimit = ({ devices, deviceLimit }: Account, { device_id }: Device) =>
  devices.length >= deviceLimit && !devices.some((known) => known.device_id === device_id);

/**
 * Completes every kind of sign-in. At the device limit, the response is a success without a session. It contains the
 * devices, and a token that can only remove some of them.
 */
export const signIn = (
  call: Call,
  account: Account,
  { device = deviceOf(call), successCode }: { device?: Device; successCode?: string } = {},
) => {
  if (isAtDeviceLimit(account, device)) {
    const accessToken = newToken();
    const { limitTokens } = call.state.accounts;
    // Keeps the device too, because the later request to remove others has to finish the sign-in
    // for this one.
    limitTokens.set(accessToken, { account, device });
    return ok(
      { accessToken, deviceList: { data: account.devices } },
      { errorCode: '#ERR-100-125', message: 'Your account is in use on too many devices' },
    );
  }
  registerDevice(account, device);
  const session = { account, deviceId: device.device_id };
  return ok(
    { userDetails: userDetails(call, account), ...issueTokens(call.state.accounts, session) },
    { message: 'Welcome back', successCode },
  );
};

export const removeDevices = (call: Call, account: Account, isRemoved: (id: string) => boolean) => {
  account.devices = account.devices.filter(({ device_id }) => !isRemoved(device_id));
  // Ends the device's playback session, because a player that is signed out can't do that itself.
  const { playing } = call.state.catalogue;
  if (isRemoved(playing.get(account)?.deviceId ?? '')) playing.delete(account);
  endSessions(
    call.state.accounts,
    (session) => session.account === account && isRemoved(session.deviceId),
  );
};

const removeBeforeSignIn = (call: Call, isRemoved: (id: string) => boolean) => {
  const { limitTokens } = call.state.accounts;
  const token = bearerToken(call.headers.authorization) ?? '';
  const waiting = limitTokens.get(token);
  if (!waiting) return refuse('#ERR-100-401', 'Please sign in again', 401);
  // Checked before anything changes, so after a wrong id the token still works for another try.
  if (!waiting.account.devices.some(({ device_id }) => isRemoved(device_id))) {
    return refuse('#ERR-100-126', 'This device is not registered any more');
  }
  removeDevices(call, waiting.account, isRemoved);
  limitTokens.delete(token);
  // Checks the limit again. If too many devices are still left, the viewer gets a new limit token
  // instead of a session.
  return signIn(call, waiting.account, { device: waiting.device });
};

const refresh = (call: Call) => {
  const { accounts, control } = call.state;
  // Skips redeeming altogether, so a refused refresh doesn't shorten the life of the refresh
  // token.
  const session = control.refuseRefreshes
    ? undefined
    : redeemRefreshToken(accounts, textOf(call.body.refreshToken));
  return session
    ? ok(issueTokens(accounts, session))
    : refuse('#ERR-100-401', 'You were signed out. Please sign in again.', 401);
};

export const sessionRoutes = [
  post('login/auth/v1/pub/refresh-token', refresh),
  post('login/auth/v1/remove-device', (call) =>
    removeBeforeSignIn(call, (id) => id === call.body.deviceId),
  ),
  post('login/auth/v1/remove-all', (call) => removeBeforeSignIn(call, () => true)),
  post(
    'login/auth/v1/logout',
    (call) => {
      const { account, deviceId } = call.session;
      // Matches by device id, so other tokens of this account on the same device end as well.
      removeDevices(call, account, (id) => id === deviceId);
      return ok(null, { message: 'You are signed out' });
    },
    { auth: true },
  ),
];
