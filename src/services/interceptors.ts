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
import { fetchPlatformConfig } from './configuration';
import { apiConstants, profilePaths } from './endpoints';
import { envConfig } from './environment';
import { ServiceFailure } from './failures';
import { appLanguage } from './language';
import { toSessionRecord } from './readers/session';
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

/** Read from the Redux store, because the browser's storage may contain the profile of another window. */
const currentProfileId = () => selectCurrentProfile(store.getState())?.profileId;

/** Every row whose `match` fits the request's path adds its headers. A header without a value is not sent. */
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
    // All services except public ones, which have "pub" in their path.
    match: /^(?!.*\bpub\b)/,
    headers: () => ({ cp_id: subscriberId() }),
  },
  {
    match: profilePaths,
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

/** Called again for a retry, because the API key or the access token may have been renewed. */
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

/** `tell` shows the viewer that the service has ended the session. It runs after the viewer was signed out. */
export function onSessionRefused(tell: () => void) {
  tellViewer = tell;
}

/**
 * Whether the service has refused to refresh the token. An outdated API key (403), a rate limit (429) or a server error
 * doesn't mean that the session has ended.
 */
function refusesSession(failure: unknown) {
  if (!(failure instanceof ServiceFailure)) return false;
  const { httpStatus = 500, envelope } = failure;
  if ([400, 401].includes(httpStatus)) return true;
  return envelope?.status === false && ![403, 429].includes(httpStatus) && httpStatus < 500;
}

/** Milliseconds to wait after a failed token refresh. Without this pause, each 401 would start another refresh. */
const RENEWAL_PAUSE = 5000;
let nextRenewal = 0;

/** Refreshes the access token. If the service refuses, the viewer is signed out. */
export const renewSession = shared(async () => {
  if (Date.now() < nextRenewal) return;
  const refreshToken = selectSession(store.getState())?.tokenDetails?.refreshToken;
  // Returns undefined if the session has changed while the request was pending: the viewer may have signed out, or
  // another browser window may have refreshed the tokens.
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
      // The storage of the device was damaged, so the session has no account id, and the response doesn't contain it
      // either. Most requests need the id, so the viewer has to sign in again.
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

const renewApiKey = shared(() => fetchPlatformConfig().catch(() => {}));

const isForFormerAccount = ({ headers }: HttpRequest) =>
  !!headers.cp_id && headers.cp_id !== subscriberId();

const isForFormerProfile = ({ headers }: HttpRequest) =>
  !!headers.profileId && headers.profileId !== currentProfileId();

/** Renews the access token after HTTP status 401, the API key after 403. Resolves with true if a retry may succeed. */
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
    if (sent === apiKey()) await renewApiKey();
    return apiKey() !== sent;
  },
};

/** Retries the request once after renewing the access token, and once after renewing the API key. */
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

/**
 * Rejects if the account or the profile has changed while the request was pending. Otherwise callers would put the
 * response into the store, and the next viewer on this device would see it.
 */
async function sendForViewer(request: HttpRequest) {
  const sent = withHeaders(request);
  const answer = await sendAndRemedy(sent);
  // After a change of profile, only GET requests reject: other methods have already saved something. If the caller has
  // set `profileId`, the request may concern any profile, so it doesn't reject either.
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
