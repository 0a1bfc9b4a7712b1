import type { IncomingHttpHeaders } from 'node:http';
import type { DemoState, Session } from './state';

/** What a handler is given. Header names are in lower case, as Node hands them over. */
export type Call = {
  method: string;
  /** The path without a leading slash, still percent-encoded. */
  path: string;
  params: Record<string, string>;
  query: Record<string, string>;
  /** The JSON body; {} when there was none. A body that is a list arrives as that list. */
  body: Record<string, unknown>;
  headers: IncomingHttpHeaders;
  /** Set whenever the request carries a valid access token; always there on `auth` routes. */
  session?: Session;
  state: DemoState;
  /** "http://127.0.0.1:8080", for answers that hold complete addresses. */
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

/** A finished answer. Anything else that a handler returns becomes the `data` of a success. */
export class Answer {
  constructor(
    readonly body: Envelope | string | Buffer,
    readonly httpStatus = 200,
    readonly headers: Record<string, string> = {},
  ) {}
}

/** A success. `extra` adds fields beside `data`: `ok(items, { count: 40 })`. */
export const ok = (data: unknown = {}, extra: Partial<Envelope> = {}) =>
  new Answer({ status: true, data, message: 'Success', ...extra });

/** A refusal in the platform's failure envelope. */
export const refuse = (
  errorCode: string,
  message: string,
  httpStatus = 200,
  extra: Partial<Envelope> = {},
) => new Answer({ status: false, data: null, message, errorCode, ...extra }, httpStatus);

/** An answer that is no envelope: a playlist, a manifest, a licence. */
export const plain = (
  body: string | Buffer,
  contentType: string,
  headers: Record<string, string> = {},
) => new Answer(body, 200, { 'Content-Type': contentType, ...headers });

/** A page for browsers. */
export const html = (text: string) => plain(text, 'text/html; charset=utf-8');

type Handler<C> = (call: C) => unknown;

export type Route = {
  method: string;
  segments: string[];
  auth: boolean;
  handler: Handler<Call>;
};

/** `get('rail/:id', handler, { auth: true })`: auth routes answer 401 without a valid token. */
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

/** A folder whose files are served under `path`. */
export type StaticFolder = {
  path: string;
  folder: string;
};

const isParameter = (segment: string) => segment.startsWith(':');

/** The more exact row wins: "profile/list" goes before "profile/:id". */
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
