import { takePageAnswer } from '#/platform/pageRequests';
import { envConfig } from './environment';

export interface HttpRequest {
  method: string;
  /** A path relative to `envConfig.baseUrl`, or the full URL of another server. */
  url: string;
  params?: object;
  data?: unknown;
  headers: Record<string, string | undefined>;
  /** Makes the interceptors add the viewer's access token. */
  authenticated?: boolean;
  keepalive?: boolean;
}

export interface HttpAnswer {
  status: number;
  /** The parsed JSON body, undefined if the body isn't JSON. */
  data: unknown;
  /** The `Date` header in epoch milliseconds, undefined if it is missing or hidden by CORS. */
  answeredAt?: number;
  /** The service refused the request with 401, and the viewer is signed out now. */
  isSessionOver?: boolean;
}

const TIME_OUT = 15_000;

/**
 * True for the full URL of another server, for example an advertiser's. The interceptors add no viewer data to such
 * requests.
 */
export const isForeign = (url: string) => /^\w+:\/\//.test(url);

function addressOf({ url, params = {} }: HttpRequest) {
  const address = isForeign(url)
    ? url
    : `${envConfig.baseUrl.replace(/\/$/, '')}/${url.replace(/^\//, '')}`;
  const query = Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${name}=${encodeURIComponent(`${value}`)}`)
    .join('&');
  return query ? `${address}${address.includes('?') ? '&' : '?'}${query}` : address;
}

/**
 * Services send null or an empty text for missing values. Both are removed here, so that the app only has to expect
 * undefined.
 */
function parse(text: string): unknown {
  try {
    return JSON.parse(text, (_, value) => (value === '' ? undefined : (value ?? undefined)));
  } catch {
    return undefined;
  }
}

/** Resolves with the answer, whatever its HTTP status; rejects after the timeout, or without a connection. */
export async function exchange(request: HttpRequest): Promise<HttpAnswer> {
  const { method, data, headers, keepalive } = request;
  const canceller = new AbortController();
  const timer = setTimeout(() => canceller.abort(), TIME_OUT);
  const address = addressOf(request);
  const sentHeaders = Object.entries({
    'Content-Type': data && 'application/json',
    ...headers,
  }).filter((header): header is [string, string] => !!header[1]);
  try {
    const response = await (takePageAnswer(address, sentHeaders) ??
      fetch(address, {
        method,
        headers: sentHeaders,
        body: data === undefined ? undefined : JSON.stringify(data),
        signal: canceller.signal,
        ...(keepalive && { keepalive }),
      }));
    const answeredAt = Date.parse(response.headers.get('Date') ?? '') || undefined;
    return { status: response.status, data: parse(await response.text()), answeredAt };
  } finally {
    clearTimeout(timer);
  }
}

type Send = (request: HttpRequest) => Promise<HttpAnswer>;

let send: Send = exchange;

export const sendRequest: Send = (request) => send(request);

/**
 * The interceptors install themselves with this function. They import this file, so importing them here would be
 * circular.
 */
export function intercept(interceptedSend: Send) {
  send = interceptedSend;
}
