export type Failure = {
  /** Applies to requests whose path contains this text. An empty text applies to all. */
  path: string;
  /** How many requests fail. The default is 1. */
  times?: number;
  /**
   * An HTTP status, an HTML page, incomplete JSON ("cut"), or no response. Browsers repeat a request that gets no
   * response, so `times` must be 2 for "nothing". "lost" carries out the request, but returns an HTML page.
   */
  with: number | 'html' | 'cut' | 'nothing' | 'lost';
};

/** Delays responses by this time, or until `calm` is sent. */
export type Delay = { path: string; milliseconds?: number };

export const createControlState = () => ({
  apiKey: 'demo-key-1',
  badManners: false,
  captcha: false,
  forcedVersion: undefined as string | undefined,
  recommendedVersion: undefined as string | undefined,
  refuseRefreshes: false,
  /** Set if all devices get the answers for this kind of device. */
  answersFor: undefined as 'phone' | 'tv' | undefined,
  /** When the current programmes end, if earlier than in the guide. Epoch milliseconds. */
  programmeEnd: undefined as number | undefined,
  failures: [] as Required<Failure>[],
  delays: [] as Delay[],
  /** Each response is delayed by up to these milliseconds. */
  lateness: { milliseconds: 0, seed: '' },
  /** How often each path was requested while responses are late. */
  lateRequests: new Map<string, number>(),
  /** Aborted to end all delays early. */
  calm: new AbortController(),
});

export type ControlState = ReturnType<typeof createControlState>;
