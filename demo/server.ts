/*
 * Answers HTTP requests with the demo's API and static files, among them the browser build of the
 * app. Each request gets the CORS headers and is then offered to disturb, which may answer it;
 * otherwise sendStatic looks for a file, and only then answerCall runs an API route. API answers
 * go through translation and withManners before send writes them. All handlers of one platform
 * share the state made in createDemoPlatform, and its control function changes that state by a
 * request to the server itself. So listen must resolve before url and control are of use.
 */
import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { accountRoutes } from './accounts';
import { findSession } from './accounts/state';
import { catalogueFolders, catalogueRoutes } from './catalogue';
import { controlPath, controlRoutes, disturb } from './control';
import { sendFile } from './files';
import { withManners } from './manners';
import { platformFolders, platformRoutes } from './platform';
import { spoken } from './platform/languages';
import { Answer, type Call, createRouter, decodeSafely, ok, refuse } from './routes';
import { shopRoutes } from './shop';
import { createState } from './state';

/**
 * Found from this file's folder, so the default app folder doesn't depend on the working
 * directory.
 */
const projectFolder = path.join(__dirname, '..');

const findRoute = createRouter([
  ...controlRoutes,
  ...platformRoutes,
  ...accountRoutes,
  ...catalogueRoutes,
  ...shopRoutes,
]);
const staticFolders = [...platformFolders, ...catalogueFolders];

export type DemoPlatformOptions = {
  /** The folder with the browser build of the app. */
  appFolder?: string;
};

/** Browsers check these headers in a preflight request. "*" would not cover `Authorization`. */
const allowedHeaders = [
  'Content-Type',
  'Authorization',
  'tenant_identifier',
  'x-api-key',
  'platform',
  'languageCode',
  'local',
  'language',
  'profileId',
  'cp_id',
  'X-TIMEZONE',
  'countryCode',
  'device_details',
  'device_id',
  'emailId',
  'fetchAll',
  'nv-authorizations',
  'Range',
  'Access-Control-Allow-Origin',
].join(', ');

/**
 * Set before anything else happens to a request, so error answers carry them too. Browsers may
 * keep a preflight result for 7200 seconds, which is two hours.
 */
const corsHeaders = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, HEAD, POST, PUT, DELETE, OPTIONS',
  'Access-Control-Allow-Headers': allowedHeaders,
  'Access-Control-Expose-Headers': 'Content-Length, Content-Range, Date',
  'Access-Control-Max-Age': '7200',
};

/**
 * Counted in bytes over all chunks. A body of exactly this size is still accepted.
 */
const largestBody = 1_000_000;

/** Resolves to undefined if the body isn't valid JSON or is too long. */
const readBody = async (request: IncomingMessage) => {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size > largestBody) return undefined;
    chunks.push(chunk);
  }
  // The chunks are joined before decoding, because a character of several bytes may be split
  // between two of them.
  const text = Buffer.concat(chunks).toString('utf8').trim();
  // An empty body counts as an empty object, since undefined would make answerCall refuse every
  // plain GET.
  if (!text) return {};
  try {
    const body = JSON.parse(text);
    // Handlers can read fields without a check: null, 5 or "text" become an empty object. Arrays
    // pass unchanged.
    return body !== null && typeof body === 'object' ? body : {};
  } catch {
    return undefined;
  }
};

const send = (response: ServerResponse, { body, httpStatus, headers }: Answer) => {
  const isEnvelope = typeof body !== 'string' && !Buffer.isBuffer(body);
  const content = isEnvelope ? JSON.stringify(body) : body;
  // The headers of the answer come last, so a route can replace the JSON type. Headers set earlier
  // with setHeader, such as those for CORS, are kept. The length is in bytes, which differs from
  // the string's length for text like "•".
  response.writeHead(httpStatus, {
    'Content-Type': 'application/json; charset=utf-8',
    'Content-Length': Buffer.byteLength(content),
    'Cache-Control': 'no-store',
    ...headers,
  });
  response.end(content);
};

/**
 * Such calls are exempt from two steps: the check of the API key and the translation.
 */
const isConfiguration = ({ pathname }: URL) => pathname.includes('/platform-configs');

const unknownCall = () => refuse('#ERR-100-404', 'The requested resource was not found', 404);

const appMissing = () =>
  new Answer('The app is not built yet: run "npm start".', 404, { 'Content-Type': 'text/plain' });

export const createDemoPlatform = ({
  appFolder = path.join(projectFolder, 'dist'),
}: DemoPlatformOptions = {}) => {
  const state = createState();
  let url = '';

  // The first check that fails decides the answer: unknown route 404, unreadable body 400,
  // outdated API key 403, missing session 401. The handler runs only after all of them.
  const answerCall = async (request: IncomingMessage, address: URL): Promise<Answer> => {
    const found = findRoute(request.method ?? 'GET', address.pathname);
    // Without a route, "/app" and "/app/" get the hint about the build, but "/app/films" gets the
    // usual 404.
    if (!found) return /^\/app\/?$/.test(address.pathname) ? appMissing() : unknownCall();
    const { route, params } = found;

    const body = await readBody(request);
    if (!body) return refuse('#ERR-100-400', 'The request could not be read', 400);

    const apiKey = request.headers['x-api-key'];
    // Only a wrong key is refused; a request without a key goes on.
    if (apiKey && apiKey !== state.control.apiKey && !isConfiguration(address)) {
      return refuse('#ERR-100-403', 'The API key is not valid any more', 403);
    }

    // Looked up for open routes too, so their handlers can tell whether someone is signed in.
    const session = findSession(state.accounts, request.headers.authorization);
    if (route.auth && !session) {
      return refuse('#ERR-100-401', 'The access token is missing or has expired', 401);
    }

    // If a query key is repeated, the last value wins: "?limit=5&limit=10" gives "10". The origin
    // repeats the Host header, so links in answers use the address by which the client reached the
    // server.
    const call: Call = {
      method: route.method,
      path: address.pathname.replace(/^\/+/, ''),
      params,
      query: Object.fromEntries(address.searchParams),
      body,
      headers: request.headers,
      session,
      state,
      origin: `http://${request.headers.host ?? new URL(url).host}`,
    };
    const answer = await route.handler(call);
    return answer instanceof Answer ? answer : ok(answer);
  };

  /** Reads the headers for every request, because the app may be rebuilt while the server runs. */
  const appHeaders = async (): Promise<Record<string, string>> =>
    JSON.parse(await readFile(path.join(appFolder, 'headers.json'), 'utf8').catch(() => '{}'));

  // Resolves to false if nothing was sent, and serve then turns to the API routes. `place` has no
  // slash at the start.
  const sendStatic = async (request: IncomingMessage, response: ServerResponse, place: string) => {
    if (request.method !== 'GET' && request.method !== 'HEAD') return false;
    if (place === '') return sendFile(request, response, __dirname, 'frame.html');
    if (place === 'app' || place.startsWith('app/')) {
      // These must be set before sendFile starts the response.
      for (const header of Object.entries(await appHeaders())) response.setHeader(...header);
      if (await sendFile(request, response, appFolder, place.slice('app/'.length))) return true;
      // Every address of a page gets `index.html`, and the app opens the page itself.
      const isPage = !path.extname(place) || request.headers.accept?.includes('text/html');
      // "app/films" has no extension and gets the page. A missing "app/main.js" gets it only if
      // the request accepts HTML, so a script tag isn't answered with a page.
      return isPage ? sendFile(request, response, appFolder, 'index.html') : false;
    }
    for (const { path: prefix, folder } of staticFolders) {
      // The slash keeps a prefix "logos" from matching "logos-old/a.svg".
      if (place.startsWith(`${prefix}/`)) {
        return sendFile(request, response, folder, place.slice(prefix.length + 1));
      }
    }
    return false;
  };

  const serve = async (request: IncomingMessage, response: ServerResponse) => {
    for (const [name, value] of Object.entries(corsHeaders)) response.setHeader(name, value);
    // Preflight requests end here, so they never reach disturb or a route.
    if (request.method === 'OPTIONS') {
      response.writeHead(204).end();
      return;
    }
    // Without this, "//app/x" would be read as the host "app" with the path "/x". The base is only
    // needed for parsing.
    const address = new URL((request.url ?? '/').replace(/^\/+/, '/'), 'http://localhost');
    // A function, so the body is read and the handler runs only when disturb or the last step
    // below asks for it.
    const answer = () => answerCall(request, address);
    if (await disturb(state, address.pathname, response, answer)) return;
    const place = decodeSafely(address.pathname.slice(1));
    if (await sendStatic(request, response, place)) return;
    const english = await answer();
    // Profiles save the English names of their favourite genres, so the configuration isn't translated.
    const translated = isConfiguration(address) ? english : spoken(english, request);
    send(response, await withManners(translated, state.control, address));
  };

  const server = createServer((request, response) => {
    serve(request, response).catch((error) => {
      // Once headers are out, no other status can be sent. Cutting the connection shows the client
      // that the answer is incomplete.
      if (response.headersSent || request.socket.destroyed) {
        response.destroy();
        return;
      }
      console.error(`${request.method} ${request.url?.split('?')[0]} failed:`, error);
      send(response, refuse('#ERR-100-500', 'Something went wrong', 500));
    });
  });

  return {
    state,
    /** The address with a slash at the end. Empty until `listen` has resolved. */
    get url() {
      // A getter, because a plain property would keep the empty string from before `listen`.
      return url;
    },
    /** Orders failures and changes of state. `control.ts` lists them. */
    control: (order: object) =>
      fetch(url + controlPath, { method: 'POST', body: JSON.stringify(order) }),
    /** The default port 0 takes any free port. `host` decides whether other machines can connect. */
    listen: (port = 0, host = '127.0.0.1') =>
      new Promise<string>((resolve, reject) => {
        // Rejects if the port is taken, for example. The listener is removed on success, so later
        // errors don't go to a settled promise.
        server.once('error', reject);
        server.listen(port, host, () => {
          server.off('error', reject);
          const { port: actualPort } = server.address() as AddressInfo;
          const reachable = host === '0.0.0.0' || host === '::' ? 'localhost' : host;
          url = `http://${reachable}:${actualPort}/`;
          resolve(url);
        });
      }),
    close: () =>
      new Promise<void>((resolve) => {
        // The callback waits for open connections to end, and kept-alive ones could delay it, so
        // they are closed right after.
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
};

export type DemoPlatform = ReturnType<typeof createDemoPlatform>;
