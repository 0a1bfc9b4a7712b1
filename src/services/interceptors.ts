import type { InternalAxiosRequestConfig } from 'axios';
import { AsyncStorageKey } from '#/constants/storageKeys';
import platformFlags from '#/platform/flags';
import { LocalStorageService } from '#/platform/storage';
import { store } from '#/store';
import type { CurrentProfile, Subscriber } from '#/store/records';
import { selectAccessToken, selectConfig, selectSession } from '#/store/selectors';
import { httpClient } from './client';
import { fetchConfigId } from './configuration';
import { apiConstants } from './endpoints';
import { envConfig } from './environment';
import { ServiceFailure } from './failures';
import { accepted, sendPostRequestWithDeviceDetails } from './requests';
import { endSession, keepSession, type SignInAnswer, toSessionRecord } from './session';

const stored = <Value>(key: string) => LocalStorageService.getItem<Value>(key) ?? undefined;

const language = () => stored<string>(AsyncStorageKey.SELECTED_LANGUAGE) ?? 'eng';

const customerId = () => stored<Subscriber>(AsyncStorageKey.SUBSCRIBER_INFO)?.customerId;

const apiKey = () => selectConfig(store.getState())?.apiKey;

function authorization() {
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

/** Headers by the request's path. A header without a value is not sent. */
const headerTable: {
  match: RegExp;
  headers: () => Record<string, string | number | undefined>;
}[] = [
  {
    match: /^/,
    headers: () => ({
      tenant_identifier: envConfig.tenantIdentifier,
      'x-api-key': apiKey(),
      platform: platformFlags.platform,
      languageCode: language(),
    }),
  },
  {
    // All but the public services.
    match: /^(?!.*\bpub\b)/,
    headers: () => ({ cp_id: customerId() }),
  },
  {
    match:
      /currentSubscription|smartcard|payment\/initiate|favourites|\/rail|content-detail|continue-watch|user\/like|\/menu\//i,
    headers: () => ({
      profileId: stored<CurrentProfile>(AsyncStorageKey.CURRENT_PROFILE_INFO)?.profileId,
      language: language(),
      local:
        stored<string>(AsyncStorageKey.CURRENT_COUNTRY_CODE) ??
        selectConfig(store.getState())?.countryCode,
    }),
  },
  { match: /\/channel-day\/|\/channel\/|mybox/, headers: () => ({ 'X-TIMEZONE': timeZone() }) },
  { match: /payment/, headers: () => ({ countryCode: envConfig.paymentCountryCode }) },
];

/** Advertisers' servers, for example, which learn nothing about the viewer. */
const isForeign = (url = '') => /^\w+:\/\//.test(url);

function addHeaders(config: InternalAxiosRequestConfig) {
  const { url = '', headers, authenticated } = config;
  if (isForeign(url)) return config;
  for (const row of headerTable) {
    if (!row.match.test(url)) continue;
    for (const [name, value] of Object.entries(row.headers())) headers.set(name, value ?? null);
  }
  if (authenticated) headers.set('Authorization', authorization() ?? null);
  return config;
}

/** One run at a time: whoever calls meanwhile waits for the same one. */
function shared(work: () => Promise<unknown>) {
  let running: Promise<unknown> | undefined;
  return () => {
    running ??= work().finally(() => {
      running = undefined;
    });
    return running;
  };
}

let onSessionRefused = () => {};

/** An outdated API key (403), a busy or a broken service say nothing about the session. */
const refusesSession = (failure: unknown) =>
  failure instanceof ServiceFailure &&
  failure.envelope?.status === false &&
  ![403, 429].includes(failure.envelope.httpStatus) &&
  failure.envelope.httpStatus < 500;

const renewSession = shared(async () => {
  const session = selectSession(store.getState());
  const refreshToken = session?.tokenDetails?.refreshToken;
  // The viewer may sign out, or somebody else in, before the answer is here.
  const isCurrent = () => selectSession(store.getState()) === session;
  try {
    const answer = await accepted(
      sendPostRequestWithDeviceDetails<SignInAnswer>(apiConstants.REFRESH_TOKEN, {
        refreshToken,
      }),
    );
    const renewed = toSessionRecord(answer);
    if (isCurrent()) {
      keepSession({
        ...renewed,
        subscriber: { ...session?.subscriber, ...renewed.subscriber },
        tokenDetails: { refreshToken, ...renewed.tokenDetails },
      });
    }
  } catch (failure) {
    if (!isCurrent() || !refusesSession(failure)) return;
    endSession();
    onSessionRefused();
  }
});

const renewConfiguration = shared(() => fetchConfigId().catch(() => {}));

/** Whoever asked has signed out meanwhile. */
const isForFormerViewer = ({ headers }: InternalAxiosRequestConfig) =>
  !!headers.cp_id && headers.cp_id !== `${customerId()}`;

/** By HTTP status: tries to make the request acceptable, and tells whether it is worth sending again. */
const remedies: Record<number, (request: InternalAxiosRequestConfig) => Promise<boolean>> = {
  401: async (request) => {
    const { authenticated, headers } = request;
    const sent = headers.Authorization;
    if (!authenticated || !sent) return false;
    if (sent === authorization()) await renewSession();
    return !!authorization() && authorization() !== sent && !isForFormerViewer(request);
  },
  403: async ({ url, headers }) => {
    const sent = headers['x-api-key'];
    if (isForeign(url) || url === apiConstants.CONFIG_ID) return false;
    if (sent === apiKey()) await renewConfiguration();
    return apiKey() !== sent;
  },
};

/**
 * Adds the headers that the services ask for, and renews the access token or the API key when one
 * has run out. Call it before anything is drawn: pages send their first requests from effects that
 * run before those of the root component.
 */
export function installInterceptors(handlers: {
  /** The service ended the session; the viewer is signed out already and needs to be told. */
  onSessionRefused: () => void;
}) {
  ({ onSessionRefused } = handlers);
  httpClient.interceptors.request.clear();
  httpClient.interceptors.response.clear();
  httpClient.interceptors.request.use(addHeaders);
  httpClient.interceptors.response.use(async (response) => {
    const { status, config } = response;
    const { sentAgainAfter = [] } = config;
    const isWorthAnother =
      !sentAgainAfter.includes(status) && (await remedies[status]?.(config)) === true;
    // What it brings must not reach the store: the next viewer on this device would see it.
    if (status < 300 && isForFormerViewer(config)) throw new ServiceFailure();
    if (!isWorthAnother) return response;
    return httpClient.request({ ...config, sentAgainAfter: [...sentAgainAfter, status] });
  });
}
