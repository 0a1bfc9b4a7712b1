/*
 * Signs televisions in by phone and manages the devices of an account. A television asks for a
 * code, shows it with a QR code and then polls for its status. Meanwhile a signed-in phone sends
 * the code, which marks the entry in `televisions` as paired, and the next poll turns that mark
 * into a session. The remaining routes list and remove registered devices.
 */
import { randomInt } from 'node:crypto';
import { drawQrCode } from '../qrCode';
import { type Call, del, get, html, ok, post, refuse, type SignedInCall } from '../routes';
import { deviceOf, judge, tooManyWrongCodes } from './identity';
import { own } from './profiles';
import { isAtDeviceLimit, removeDevices, signIn } from './sessions';
import { minutes } from './state';
import { televisionPage } from './televisionPage';

const auth = { auth: true } as const;
const devices = 'device-management/v1/app/subscriber/:subscriberId/device';

const televisionCodeLife = minutes(10);

/**
 * Televisions are identified by their `device_details` header, because their polls for the pairing status don't contain
 * the code.
 */
const askForTelevisionCode = (call: Call) => {
  const { televisions } = call.state.accounts;
  // The upper bound is excluded, so codes run from 100000 to 999999 and have six digits without a
  // leading zero.
  const code = String(randomInt(100_000, 1_000_000));
  const device = deviceOf(call);
  const validUntil = Date.now() + televisionCodeLife;
  // Asking again from the same device replaces its entry, so the code that it showed before stops
  // working.
  televisions.set(device.device_id, { device, code, validUntil });
  return {
    code,
    qrCodeUrl: `login/v1/smart-tv/pub/picture/${code}`,
  };
};

/** A phone that scans this QR code opens the app with the code already filled in. */
const drawPairingCode = ({ origin, params }: Call) =>
  drawQrCode(`${origin}/app/webTvPairing?code=${params.code}`);

const pairingStatus = (call: Call) => {
  const { televisions } = call.state.accounts;
  const { device_id } = deviceOf(call);
  const account = televisions.get(device_id)?.pairedWith;
  // Polls get this refusal until a phone has confirmed the code, and also if the device has never
  // asked for one.
  if (!account) return refuse('#ERR-100-162', 'Waiting for the code to be confirmed');
  // A pairing signs in once. Later polls find no entry and are told to wait.
  televisions.delete(device_id);
  return signIn(call, account, { successCode: '#SUC-100-163' });
};

const pairTelevision = ({ session, body, state }: SignedInCall) => {
  // An expired code isn't found and so counts as a wrong one.
  const television = [...state.accounts.televisions.values()].find(
    ({ code, validUntil }) => code === body.code && validUntil > Date.now(),
  );
  // Mistakes are counted for the phone's account, since a wrong code doesn't belong to any
  // television. After five of them, even a right code is refused for ten minutes.
  const verdict = judge(state.accounts, `television ${session.account.customerId}`, !!television);
  if (verdict === 0) return tooManyWrongCodes();
  if (!television) {
    return refuse('#ERR-100-161', 'This code is not right. Please look at your television again.');
  }
  // Checked before pairing, so the code can be sent again once a device is removed, as long as it
  // is valid.
  if (isAtDeviceLimit(session.account, television.device)) {
    return refuse('#ERR-100-127', 'Remove a device from your account to add this television');
  }
  // The phone can't create the television's session. It only leaves the account here for
  // `pairingStatus`.
  television.pairedWith = session.account;
  return ok(null, { message: 'Your television is signed in' });
};

export const deviceRoutes = [
  get(
    devices,
    own(({ account }) =>
      ok(
        account.devices.map((device) => ({ ...device, last_usage: String(device.last_usage) })),
        { status: undefined, code: 0 },
      ),
    ),
    auth,
  ),
  del(
    `${devices}/:deviceId`,
    own((call) => {
      const { deviceId } = call.params;
      // Looks only among the viewer's own devices, so the id of a device in another account is
      // refused too.
      if (!call.account.devices.some(({ device_id }) => device_id === deviceId)) {
        return refuse('#ERR-100-126', 'This device is not registered any more', 200, { code: 1 });
      }
      removeDevices(call, call.account, (id) => id === deviceId);
      // Device management reports a success as a `code` of 0, not as a true `status`.
      return ok(null, { status: undefined, code: 0, message: 'The device was removed' });
    }),
    auth,
  ),
  get('tv', ({ headers }) => html(televisionPage(headers['accept-language']))),
  get('login/v1/smart-tv/pub/code', askForTelevisionCode),
  get('login/v1/smart-tv/pub/picture/:code', drawPairingCode),
  get('login/v1/smart-tv/pub/sign-up', ({ origin }) => drawQrCode(`${origin}/app/`)),
  get('login/v1/smart-tv/pub/status', pairingStatus),
  post('login/v1/smart-tv/validate', pairTelevision, auth),
];
