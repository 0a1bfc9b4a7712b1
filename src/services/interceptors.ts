import { AsyncStorageKey } from '#/constants/storageKeys';
import platformFlags from '#/platform/flags';
import { LocalStorageService } from '#/platform/storage';
import { store } from '#/store';
import {
  selectAccessToken,
  selectConfig,
  selectCurrentProfile,
  selectSession,
} from '#/store/selectors';
import { exchange, type HttpAnswer, type HttpRequest, intercept, isForeign } from './client';
import { fetchConfigId } from './configuration';
import { apiConstants } from './endpoints';
import { envConfig } from './environment';
import { ServiceFailure } from './failures';
import { appLanguage } from './language';
import { toSessionRecord } from './records/session';
import { accepted, sendPostRequestWithDeviceDetails } from './requests';
import { endSession, keepSession, subscriberId, takeUpNewerTokens } from './session';

const apiKey = () => selectConfig(store.getState())?.apiKey;

function authorization() {
  takeUpNewerTokens();
  const token = selectAccessToken(store.getState());
  return token && `Bearer ${token}`;
}

/** The device's offset from UTC, for example "GMT+03:00". */
function timeZone() {
  const minutes = -new Date().getTimezoneOffset();
  const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');
  const size = Math.abs(minutes);
  return `GMT${minutes < 0 ? '-' : '+'}${twoDigits(size / 60)}:${twoDigits(size % 60)}`;
}

/** The profile in the storage may be that of another browser window. */
const currentProfileId = () => selectCurrentProfile(store.getState())?.profileId;

/** Headers by the request's path. A header without a value is not sent. */
const headerTable: {
  match: RegExp;
  headers: () => Record<string, string | number | undefined>;
}[] = [
  {
    match: /^/,
    headers: () => ({
      tenant_identifier: envConfig.tenantIdentifier,
      platform: platformFlags.platform,
      languageCode: appLanguage(),
    }),
  },
  {
    // Only public services have "pub" in their path. They need no account.
    match: /^(?!.*\bpub\b)/,
    headers: () => ({ cp_id: subscriberId() }),
  },
  {
    match:
      /currentSubscription|smartcard|payment\/initiate|favourites|\/rail|content-detail|continue-watch|user\/like|\/menu\//i,
    headers: () => ({
      profileId: currentProfileId(),
      language: appLanguage(),
      local:
        LocalStorageService.getItem<string>(AsyncStorageKey.CURRENT_COUNTRY_CODE) ??
        selectConfig(store.getState())?.countryCode,
    }),
  },
  { match: /\/channel-day\/|\/channel\/|mybox/, headers: () => ({ 'X-TIMEZONE': timeZone() }) },
  { match: /payment/, headers: () => ({ countryCode: envConfig.paymentCountryCode }) },
];

function withHeaders(request: HttpRequest): HttpRequest {
  const { url } = request;
  if (isForeign(url)) return request;
  const headers: HttpRequest['headers'] = {};
  for (const row of headerTable) {
    if (!row.match.test(url)) continue;
    for (const [name, value] of Object.entries(row.headers())) headers[name] = value?.toString();
  }
  return { ...request, headers: { ...headers, ...request.headers } };
}

/** Adds the API key and the access token, which a retry may find renewed. */
function withCredentials(request: HttpRequest): HttpRequest {
  const { url, authenticated } = request;
  if (isForeign(url)) return request;
  const headers: HttpRequest['headers'] = { ...request.headers, 'x-api-key': apiKey() };
  if (authenticated) headers.Authorization = authorization();
  return { ...request, headers };
}

/** Wraps `work` so that calls share one pending promise. */
function shared(work: () => Promise<unknown>) {
  let running: Promise<unknown> | undefined;
  return () => {
    running ??= work().finally(() => {
      running = undefined;
    });
    return running;
  };
}

let tellViewer = () => {};

/**
 * Sets the callback that tells the viewer that the service has ended the session. It runs after the viewer is signed
 * out.
 */
export function onSessionRefused(tell: () => void) {
  tellViewer = tell;
}

/** An outdated API key (403), a rate limit (429) or a server error doesn't mean that the session has ended. */
const refusesSession = (failure: unknown) =>
  failure instanceof ServiceFailure &&
  failure.envelope?.status === false &&
  ![403, 429].includes(failure.envelope.httpStatus) &&
  failure.envelope.httpStatus < 500;

/**
 * After a failed token refresh, no further one is sent for this many milliseconds. Otherwise each 401 would start one.
 */
const RENEWAL_PAUSE = 5000;
let nextRenewal = 0;

/** Refreshes the access token. If the service refuses, the viewer is signed out. */
export const renewSession = shared(async () => {
  if (Date.now() < nextRenewal) return;
  const refreshToken = selectSession(store.getState())?.tokenDetails?.refreshToken;
  // Finds the session only if it still has the same refresh token. While the request was pending, the viewer may have
  // signed out, or another browser window may have refreshed the tokens.
  const findSession = () => {
    takeUpNewerTokens();
    const session = selectSession(store.getState());
    return session?.tokenDetails?.refreshToken === refreshToken ? session : undefined;
  };
  try {
    const answer = await accepted(
      sendPostRequestWithDeviceDetails(apiConstants.REFRESH_TOKEN, {
        refreshToken,
      }),
    );
    const renewed = toSessionRecord(answer);
    const session = findSession();
    if (!session) return;
    const subscriber = { ...session.subscriber, ...renewed.subscriber };
    if (subscriber.customerId) {
      const tokenDetails = { refreshToken, ...renewed.tokenDetails };
      keepSession({ ...renewed, subscriber, tokenDetails });
    } else {
      // The storage was damaged and the answer doesn't name the account either. Most requests need its id.
      endSession();
      tellViewer();
    }
  } catch (failure) {
    if (!findSession()) return;
    if (refusesSession(failure)) {
      endSession();
      tellViewer();
    } else {
      nextRenewal = Date.now() + RENEWAL_PAUSE;
    }
  }
});

const renewConfiguration = shared(() => fetchConfigId().catch(() => {}));

/** Whether the viewer who made the request has signed out meanwhile. */
const isForFormerAccount = ({ headers }: HttpRequest) =>
  !!headers.cp_id && headers.cp_id !== subscriberId();

/** Whether another profile has been chosen since the request. */
const isForFormerProfile = ({ headers }: HttpRequest) =>
  !!headers.profileId && headers.profileId !== currentProfileId();

/**
 * By HTTP status: renews the token or the API key that made a request fail. Resolves with true if a retry may succeed.
 */
const remedies: Record<number, (request: HttpRequest) => Promise<boolean>> = {
  401: async ({ authenticated, headers }) => {
    const sent = headers.Authorization;
    if (!authenticated || !sent) return false;
    if (sent === authorization()) await renewSession();
    return !!authorization() && authorization() !== sent;
  },
  403: async ({ url, headers }) => {
    const sent = headers['x-api-key'];
    if (isForeign(url) || url === apiConstants.CONFIG_ID) return false;
    if (sent === apiKey()) await renewConfiguration();
    return apiKey() !== sent;
  },
};

/**
 * Sends a request, and retries it once after each remedy that helped: with new credentials, but for the account and the
 * profile of the first try.
 */
async function sendAndRemedy(
  request: HttpRequest,
  sentAgainAfter: number[] = [],
): Promise<HttpAnswer> {
  const sent = withCredentials(request);
  const answer = await exchange(sent);
  const { status } = answer;
  const isRemedied = !sentAgainAfter.includes(status) && (await remedies[status]?.(sent)) === true;
  if (isRemedied && !isForFormerAccount(sent)) {
    return sendAndRemedy(request, [...sentAgainAfter, status]);
  }
  const hadSession = sent.authenticated && !!sent.headers.Authorization;
  return { ...answer, isSessionOver: status === 401 && hadSession && !authorization() };
}

/** Rejects an answer for a former account or profile: in the store, the next viewer on this device would see it. */
async function sendForViewer(request: HttpRequest) {
  const sent = withHeaders(request);
  const answer = await sendAndRemedy(sent);
  // A caller that names a profile itself gets the answer in any case, and so does one that has changed something.
  const isForProfile = sent.method === 'GET' && !request.headers.profileId;
  const isOutdated = isForFormerAccount(sent) || (isForProfile && isForFormerProfile(sent));
  if (answer.status < 300 && isOutdated) throw new ServiceFailure();
  return answer;
}

/**
 * Adds headers to all requests, and renews the access token or the API key when a service no longer accepts it. Call
 * this before the first request.
 */
export function installInterceptors() {
  intercept(sendForViewer);
}
