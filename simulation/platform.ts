/*
 * Answers requests to the demo's routes within the process, without a server. The route table is
 * built once and shared, while each call of `createPlatform` makes a state of its own that lives
 * on in the function it returns. A request is matched to a route, then its session is looked up,
 * then the handler runs, and whatever it returns leaves here as an `Answer`.
 */
import { accountRoutes } from '../demo/accounts';
import { findSession } from '../demo/accounts/state';
import { catalogueRoutes } from '../demo/catalogue';
import { platformRoutes } from '../demo/platform';
import { Answer, createRouter, ok, type Route, refuse } from '../demo/routes';
import { shopRoutes } from '../demo/shop';
import { createState } from '../demo/state';

const findRoute = createRouter([
  ...platformRoutes,
  ...accountRoutes,
  ...catalogueRoutes,
  ...shopRoutes,
] as Route[]);

export interface Request {
  method: string;
  path: string;
  query: string;
  headers: Record<string, string>;
  body?: string;
}

/** The demo platform, called directly: over HTTP, an evening would take seconds. */
export function createPlatform() {
  const state = createState();
  return async ({ method, path, query, headers, body }: Request): Promise<Answer> => {
    // Nobody reads the texts of the app here.
    if (path.includes('/dictionaries/')) return ok([]);
    const found = findRoute(method, path);
    if (!found) return refuse('#ERR-100-404', 'The requested resource was not found', 404);
    const { route, params } = found;
    const session = findSession(state.accounts, headers.authorization);
    // The 404 comes before the 401, so an unknown path is not found even for somebody without a
    // session. A route without `auth` runs with whatever `findSession` returned, possibly nothing.
    if (route.auth && !session) {
      return refuse('#ERR-100-401', 'The access token is missing or has expired', 401);
    }
    // Handlers get the path without its first character, so `/a/b` becomes `a/b`, although the
    // router matched the whole path. A name that occurs twice in the query keeps its last value:
    // `a=1&a=2` gives `{ a: '2' }`. A body that isn't JSON rejects the promise instead of giving a
    // refusal.
    const answer = await route.handler({
      method,
      path: path.slice(1),
      params,
      query: Object.fromEntries(new URLSearchParams(query)),
      body: body ? JSON.parse(body) : {},
      headers,
      session,
      state,
      origin: 'http://service',
    });
    return answer instanceof Answer ? answer : ok(answer);
  };
}

export type Platform = ReturnType<typeof createPlatform>;
