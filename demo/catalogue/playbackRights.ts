import type { Account } from '../accounts/account';
import { newToken } from '../accounts/state';
import { type Call, ok, plain, post, refuse, type SignedInCall } from '../routes';
import { findContent } from './contents';
import { unsealContent } from './fields';
import { type CatalogueState, isLicenceToken, newLicenceToken } from './state';
import { licencePath } from './streams/addresses';
import { streams } from './streams/streams';

/** Playback sessions, which limit an account to one stream at a time, and licences for protected streams. */

const auth = { auth: true } as const;

/** Players renew their session once a minute. A session that isn't renewed expires soon after that. */
const sessionLife = 75_000;

const contentIn = ({ body }: Call) => {
  const id = unsealContent(body.contentDtl);
  return id && findContent(id) ? id : undefined;
};

const invalid = () => refuse('#ERR-600-400', 'This title cannot be played', 400);

const deviceOf = ({ body, session }: SignedInCall) => String(body.deviceId ?? session.deviceId);

const othersSession = ({ playing }: CatalogueState, account: Account, deviceId: string) => {
  const current = playing.get(account);
  const isOther = current && current.deviceId !== deviceId && current.validUntil > Date.now();
  return isOther ? current : undefined;
};

const refuseSecond = () =>
  refuse('#ERR-600-301', 'Somebody is watching with this account on another device');

/** A device may open several sessions, because the live page and its player each open one. */
const openSession = (call: SignedInCall) => {
  const contentId = contentIn(call);
  if (!contentId) return invalid();
  const { account } = call.session;
  const deviceId = deviceOf(call);
  if (othersSession(call.state.catalogue, account, deviceId)) return refuseSecond();
  const token = newToken();
  const validUntil = Date.now() + sessionLife;
  call.state.catalogue.playing.set(account, { deviceId, token, contentId, validUntil });
  return ok({ token, isSessionAlive: true });
};

const closeSession = (call: SignedInCall) => {
  const { playing } = call.state.catalogue;
  const { account } = call.session;
  if (playing.get(account)?.deviceId === deviceOf(call)) playing.delete(account);
  return ok({ isSessionAlive: false });
};

const giveLicenceToken = (call: SignedInCall) => {
  const contentId = contentIn(call);
  if (!contentId) return invalid();
  const token = newLicenceToken(call.state.catalogue);
  const licence = `${call.origin}/${licencePath}`;
  return ok({
    authXmlToken: token,
    // Players append this to the address of the stream.
    cdnToken: `?token=${token}`,
    certificateURL: `${call.origin}/drm-service/v1/certificate`,
    widevineLicenseServer: licence,
    fairPlayLicenseServer: licence,
  });
};

const base64url = (bytes: Buffer) => bytes.toString('base64url');

/** Returns the keys in the JSON format that browsers define for ClearKey. */
const giveLicence = ({ body, headers, query, state }: Call) => {
  // Televisions send the token as part of the address.
  if (!isLicenceToken(state.catalogue, headers['nv-authorizations'] ?? query.token)) {
    return refuse('#ERR-600-403', 'The licence token is missing or has expired', 403);
  }
  const asked = Array.isArray(body.kids) ? body.kids : [];
  const keys = Object.values(streams)
    .flatMap(({ contentKey }) => contentKey ?? [])
    .filter(({ id }) => asked.includes(base64url(id)))
    .map(({ id, key }) => ({ kty: 'oct', kid: base64url(id), k: base64url(key) }));
  if (keys.length === 0) return refuse('#ERR-600-404', 'There is no such key', 404);
  return plain(JSON.stringify({ keys, type: 'temporary' }), 'application/json');
};

const sessions = 'playback-session/v1';

export const playbackRoutes = [
  post(`${sessions}/initialize`, openSession, auth),
  post(`${sessions}/keep-alive`, openSession, auth),
  post(`${sessions}/invalidate`, closeSession, auth),
  post('drm-service/v1/auth-token', giveLicenceToken, auth),
  post(licencePath, giveLicence),
];
