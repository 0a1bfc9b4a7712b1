import { takePageAnswer } from '#/platform/pageRequests';
import { envConfig } from './environment';

export interface HttpRequest {
  method: string;
  /** A path of the platform, or the whole address of another server. */
  url: string;
  params?: object;
  data?: unknown;
  headers: Record<string, string | undefined>;
  /** The request carries the viewer's access token. */
  authenticated?: boolean;
  /** Goes on when the browser's page is closed. */
  keepalive?: boolean;
}

export interface HttpAnswer {
  status: number;
  /** What the body's JSON holds; nothing when it is no JSON. */
  data: unknown;
  /** Epoch milliseconds by the server's clock, where it may be read: another origin has to expose its `Date` header. */
  answeredAt?: number;
  /** It refuses a request of a session that has ended. */
  isSessionOver?: boolean;
}

const TIME_OUT = 15_000;

/** Other servers, an advertiser's for example, learn nothing about the viewer. */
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

/** Services write null for what they don't know; the app's records leave it out. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text, (_, value) => value ?? undefined);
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
    const answeredAt = Date.parse(response.headers.get('Date') ?? '');
    return { status: response.status, data: parse(await response.text()), answeredAt };
  } finally {
    clearTimeout(timer);
  }
}

type Send = (request: HttpRequest) => Promise<HttpAnswer>;

let send: Send = exchange;

export const sendRequest: Send = (request) => send(request);

/** Installs interceptors: a way of sending that wraps the plain `exchange`. */
export function intercept(interceptedSend: Send) {
  send = interceptedSend;
}
