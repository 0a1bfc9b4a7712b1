import { createHash } from 'node:crypto';
import type { ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { expireAccessTokens } from './accounts/state';
import type { ControlState, Delay, Failure } from './controlState';
import { ok, post, refuse } from './routes';
import { buyElsewhere, type Purchase, settlePayments } from './shop/payments';
import { endPacks, type Outcome } from './shop/state';
import { createState, type DemoState } from './state';

/**
 * Makes the demo platform fail, or changes its state, for tests and for trying the app: POST `demo/control` with any of
 * these fields.
 *
 *     {"fail": {"path": "menu", "times": 2, "with": "html"}}
 *     {"delay": {"path": "", "milliseconds": 800}}
 *     {"delay": {"path": "search"}}
 *     {"lateness": {"milliseconds": 1000, "seed": "2"}}
 *     {"badManners": true}
 *     {"expireAccessTokens": true, "refuseRefreshes": true, "apiKey": "next", "calm": true}
 *     {"answersFor": "phone"}
 *     {"programmeEndsIn": 15}
 *     {"purchase": {"pack": "mivo-plus-month", "paidIn": 10}}
 *     {"settlePayments": "SUCCESS"}
 *     {"packsEndIn": 5}
 */
type ControlOrder = {
  /** Makes all current access tokens invalid: requests with them are answered with 401. */
  expireAccessTokens?: boolean;
  refuseRefreshes?: boolean;
  apiKey?: string;
  /** Answers in the forms that `manners.ts` describes. */
  badManners?: boolean;
  /** Viewers have to solve a captcha before they can sign in. */
  captcha?: boolean;
  /** The oldest app version that may be used. */
  forcedVersion?: string;
  /** Older app versions show a notice that recommends this version. */
  recommendedVersion?: string;
  /** All devices get the answers for this kind of device. Otherwise televisions get other ones than phones. */
  answersFor?: ControlState['answersFor'];
  /** Seconds until the current programme of every channel ends, also if it would have ended earlier. */
  programmeEndsIn?: number;
  /** Another device of the account buys a pack or rents a film. */
  purchase?: Purchase;
  /** Completes all pending payments with this outcome. */
  settlePayments?: Outcome;
  /** Seconds until all current packs and rentals expire. */
  packsEndIn?: number;
  fail?: Failure;
  delay?: Delay;
  /** Delays each response by another time, up to these milliseconds. Another `seed` changes the delays. */
  lateness?: ControlState['lateness'];
  /** Ends all failures, delays and refusals, and answers the delayed requests. */
  calm?: boolean;
  /** Resets the whole state, including accounts and these settings, as a restart would. */
  startOver?: boolean;
};

export const controlPath = 'demo/control';

export const controlRoutes = [
  post(controlPath, ({ body, headers, origin, state }) => {
    // Refuses other websites, which could otherwise send these requests from the same browser.
    if (headers.origin && headers.origin !== origin) {
      return refuse('#ERR-100-403', 'Only this page and scripts give orders', 403);
    }
    const order = body as ControlOrder;
    if (order.calm || order.startOver) state.control.calm.abort();
    if (order.startOver) Object.assign(state, createState());
    const { control } = state;
    if (order.calm) {
      Object.assign(control, { failures: [], delays: [], refuseRefreshes: false });
      control.calm = new AbortController();
    }
    if (order.expireAccessTokens) expireAccessTokens(state.accounts);
    if (order.refuseRefreshes !== undefined) control.refuseRefreshes = order.refuseRefreshes;
    if (order.apiKey) control.apiKey = order.apiKey;
    if (order.badManners !== undefined) control.badManners = order.badManners;
    if (order.captcha !== undefined) control.captcha = order.captcha;
    if (order.answersFor) control.answersFor = order.answersFor;
    if (order.forcedVersion) control.forcedVersion = order.forcedVersion;
    if (order.recommendedVersion) control.recommendedVersion = order.recommendedVersion;
    if (order.programmeEndsIn !== undefined) {
      const orderedAt = Date.now();
      control.programmeEnds.push({ orderedAt, end: orderedAt + order.programmeEndsIn * 1000 });
    }
    if (order.purchase && !buyElsewhere(state, order.purchase)) {
      return refuse('#ERR-100-400', 'Unknown pack or account', 400);
    }
    if (order.settlePayments) settlePayments(state, order.settlePayments);
    if (order.packsEndIn !== undefined) endPacks(state.shop, order.packsEndIn);
    if (order.fail) {
      const { path, times = 1, with: manner } = order.fail;
      const isKnown =
        ['html', 'cut', 'nothing', 'lost'].includes(String(manner)) || Number(manner) >= 400;
      if (!isKnown) return refuse('#ERR-100-400', 'Unknown way to fail', 400);
      control.failures.push({ path, times, with: manner });
    }
    if (order.delay) control.delays.push(order.delay);
    if (order.lateness) control.lateness = order.lateness;
    return ok(control);
  }),
];

const failWith = (response: ServerResponse, manner: Failure['with']) => {
  if (manner === 'nothing') {
    response.destroy();
  } else if (manner === 'html' || manner === 'lost') {
    response.writeHead(502, { 'Content-Type': 'text/html' });
    response.end('<html><body><h1>502 Bad Gateway</h1></body></html>');
  } else if (manner === 'cut') {
    response.writeHead(200, { 'Content-Type': 'application/json' });
    response.end('{"status":true,"data":{"menuDataLi');
  } else {
    response.writeHead(manner, { 'Content-Type': 'application/json' });
    response.end(JSON.stringify({ status: false, errorCode: `#ERR-100-${manner}` }));
  }
};

/** Waits until the delay is over or `calm` is sent. */
const holdBack = ({ calm }: ControlState, { milliseconds = 600_000 }: Delay) =>
  wait(milliseconds, undefined, { signal: calm.signal, ref: false }).catch(() => {});

/** Streams and pictures are never late: a film that stops to load more would be a different test. */
const isPunctual = (path: string) => /\.(m4s|mp4|webp|svg)$/.test(path);

/** Looks random, but the nth request for a path always has the same delay, so that a failed test can be repeated. */
const latenessOf = ({ lateness, lateRequests }: ControlState, path: string) => {
  const count = (lateRequests.get(path) ?? 0) + 1;
  lateRequests.set(path, count);
  const hash = createHash('md5').update(`${lateness.seed} ${path} ${count}`).digest();
  return (hash.readUInt32LE() / 2 ** 32) * lateness.milliseconds;
};

/**
 * Applies the delays and failures that were ordered for a path. Resolves to true if the request has been answered with
 * a failure. For "lost", `answer` first carries out the request.
 */
export const disturb = async (
  { control }: DemoState,
  path: string,
  response: ServerResponse,
  answer: () => Promise<unknown>,
) => {
  if (path.endsWith(controlPath)) return false;
  if (control.lateness.milliseconds && !isPunctual(path)) await wait(latenessOf(control, path));
  for (const delay of control.delays) {
    if (path.includes(delay.path)) await holdBack(control, delay);
  }
  const failure = control.failures.find((candidate) => path.includes(candidate.path));
  if (!failure) return false;
  failure.times -= 1;
  if (failure.times <= 0) control.failures.splice(control.failures.indexOf(failure), 1);
  if (failure.with === 'lost') await answer();
  failWith(response, failure.with);
  return true;
};
