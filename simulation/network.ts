import type { Platform, Request } from './platform';
import { type Clock, createClock, currentTime } from './time';

/** The requests of the app by what a viewer would call them. The first pattern that fits counts. */
const requestNames = {
  report: /^POST .*subscriber-continue-watch/,
  removal: /^DELETE .*continue-watch/,
  'list of begun titles': /continue-watch\/continue$/,
  history: /continue-watch\/content/,
  'next episode': /\/NEXT$/,
  'list of episodes': /(season|series)_episode/,
  title: /content-detail/,
  reservation: /playback-session\/v1\/(initialize|keep-alive)/,
  release: /playback-session\/v1\/invalidate/,
  'new token': /refresh-token/,
  configuration: /platform-configs/,
} satisfies Record<string, RegExp>;

export type RequestName = keyof typeof requestNames;
export const allRequests = Object.keys(requestNames) as RequestName[];

/** "lost answer": the request took effect, but the device doesn't learn that. Numbers are refusals. */
export const manners = ['no answer', 'lost answer', 400, 401, 404, 429, 500, 503] as const;

export interface Trouble {
  request: RequestName;
  manner: (typeof manners)[number];
  /** All such requests fail, not only the next one. */
  isLasting?: boolean;
}

const LATENCY = 100;

type Options = {
  method: string;
  headers: [string, string][];
  body?: string;
  signal?: AbortSignal;
  keepalive?: boolean;
};

const answerOf = (status: number, body: unknown) => {
  const text = JSON.stringify(body);
  return { status, headers: { get: () => null }, text: async () => text };
};

const refusalOf = (status: number) =>
  answerOf(status, { status: false, data: null, message: 'Refused', errorCode: `#ERR-${status}` });

/** Connects a device to the platform. */
export function createNetwork(platform: Platform) {
  /** What is on its way doesn't stop when the device does. */
  const way = createClock();
  let troubles: Trouble[] = [];
  const network = {
    isOnline: true,
    /** Milliseconds by which all answers are late. */
    delay: 0,
    wasSlow: false,
    /** The app doesn't repeat a report that was refused for good. */
    hasRefusedReport: false,
    /** When something went wrong last. */
    troubledAt: Number.NEGATIVE_INFINITY,
    expect(next: Trouble[]) {
      troubles = [...next];
    },
    /** `device` is the clock of the running app. */
    fetchOn: (device: Clock, isRunning: () => boolean) => (address: string, options: Options) =>
      new Promise((resolve, reject) => {
        const { pathname, search } = new URL(address);
        const request: Request = {
          method: options.method,
          path: pathname,
          query: search,
          headers: Object.fromEntries(
            [...options.headers].map(([name, value]) => [name.toLowerCase(), value]),
          ),
          body: options.body,
        };
        const trouble = takeTrouble(`${options.method} ${pathname}`);
        if (process.env.REQUESTS) {
          const time = new Date().toISOString().slice(11, 19);
          console.log(time, options.method, pathname, options.body ?? '', trouble?.manner ?? '');
        }
        const fail = () => reject(new TypeError('Failed to fetch'));
        options.signal?.addEventListener('abort', fail);
        if (!network.isOnline || trouble || network.delay > 5000)
          network.troubledAt = currentTime();
        if (trouble?.request === 'report' && [400, 404].includes(Number(trouble.manner))) {
          network.hasRefusedReport = true;
        }
        if (!network.isOnline) return device.setTimeout(fail);
        const arrive = (answer: unknown) => {
          // The connection has ended while the device slept.
          if (device.isStopped()) device.setTimeout(fail);
          else if (isRunning()) resolve(answer);
        };
        way.setTimeout(async () => {
          if (!isRunning() && !options.keepalive) return;
          if (trouble?.manner === 'no answer') return;
          if (typeof trouble?.manner === 'number') {
            return way.setTimeout(() => arrive(refusalOf(trouble.manner as number)), LATENCY / 2);
          }
          const { httpStatus, body } = await platform(request);
          const answer = answerOf(httpStatus, body);
          if (trouble) return;
          way.setTimeout(() => arrive(answer), LATENCY / 2 + network.delay);
        }, LATENCY / 2);
      }),
  };

  function takeTrouble(request: string) {
    const name = allRequests.find((one) => requestNames[one].test(request));
    const found = troubles.find((trouble) => trouble.request === name);
    if (found && !found.isLasting) troubles = troubles.filter((trouble) => trouble !== found);
    return found;
  }

  return network;
}
