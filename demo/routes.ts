import type { IncomingHttpHeaders } from 'node:http';
import type { DemoState, Session } from './state';

/** A request as the handlers get it. Header names are in lower case. */
export type Call = {
  method: string;
  /** The path without a leading slash, still percent-encoded. */
  path: string;
  params: Record<string, string>;
  query: Record<string, string>;
  /** The JSON body, or {} if there is none. Some requests have a list as their body. */
  body: Record<string, unknown>;
  headers: IncomingHttpHeaders;
  /** Set if the request has a valid access token. Routes with `auth` always have a session. */
  session?: Session;
  state: DemoState;
  /** Such as "http://127.0.0.1:8080", for complete addresses in responses. */
  origin: string;
};

export type SignedInCall = Call & { session: Session };

export type Envelope = {
  status: boolean | number;
  data?: unknown;
  message?: string;
  description?: string;
  errorCode?: string;
  successCode?: string;
  code?: number;
  count?: number;
  [field: string]: unknown;
};

/** A response. If a handler returns anything else, that becomes the `data` of a successful response. */
export class Answer {
  constructor(
    readonly body: Envelope | string | Buffer,
    readonly httpStatus = 200,
    readonly headers: Record<string, string> = {},
  ) {}
}

/** Creates a successful response. `extra` adds fields next to `data`: `ok(items, { count: 40 })`. */
export const ok = (data: unknown = {}, extra: Partial<Envelope> = {}) =>
  new Answer({ status: true, data, message: 'Success', ...extra });

/** Creates a failure in the platform's envelope. */
export const refuse = (
  errorCode: string,
  message: string,
  httpStatus = 200,
  extra: Partial<Envelope> = {},
) => new Answer({ status: false, data: null, message, errorCode, ...extra }, httpStatus);

/** Creates a response without the envelope, such as a playlist or a licence. */
export const plain = (
  body: string | Buffer,
  contentType: string,
  headers: Record<string, string> = {},
) => new Answer(body, 200, { 'Content-Type': contentType, ...headers });

export const html = (text: string) => plain(text, 'text/html; charset=utf-8');

type Handler<C> = (call: C) => unknown;

export type Route = {
  method: string;
  segments: string[];
  auth: boolean;
  handler: Handler<Call>;
};

/** `get('rail/:id', handler, { auth: true })`: routes with `auth` answer 401 if there is no valid token. */
type AddRoute = {
  (path: string, handler: Handler<SignedInCall>, options: { auth: true }): Route;
  (path: string, handler: Handler<Call>): Route;
};

const routeOf = (method: string): AddRoute => {
  return (path: string, handler: Handler<never>, options?: { auth: true }): Route => ({
    method,
    segments: path.split('/').filter(Boolean),
    auth: options?.auth ?? false,
    handler: handler as Handler<Call>,
  });
};

export const get = routeOf('GET');
export const post = routeOf('POST');
export const put = routeOf('PUT');
export const del = routeOf('DELETE');

/** A folder whose files are available below `path`. */
export type StaticFolder = {
  path: string;
  folder: string;
};

const isParameter = (segment: string) => segment.startsWith(':');

/** Sorts fixed paths before those with parameters: "profile/list" must be found before "profile/:id". */
const exactness = (route: Route) =>
  route.segments.map((segment) => (isParameter(segment) ? '0' : '1')).join('');

export const createRouter = (routes: Route[]) => {
  const ordered = [...routes].sort((a, b) => exactness(b).localeCompare(exactness(a)));

  return (method: string, path: string) => {
    const segments = path.split('/').filter(Boolean);
    for (const route of ordered) {
      if (route.method !== method || route.segments.length !== segments.length) continue;
      const params: Record<string, string> = {};
      const fits = route.segments.every((expected, index) => {
        const actual = segments[index] ?? '';
        if (!isParameter(expected)) return expected === actual;
        params[expected.slice(1)] = decodeSafely(actual);
        return true;
      });
      if (fits) return { route, params };
    }
    return undefined;
  };
};

export const decodeSafely = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};
