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

/**
 * The programmes that were on air at `orderedAt` end at `end`, and not when the guide says. Both are epoch milliseconds.
 */
export type ProgrammeEnd = { orderedAt: number; end: number };

export const createControlState = () => ({
  apiKey: 'demo-key-1',
  badManners: false,
  captcha: false,
  forcedVersion: undefined as string | undefined,
  recommendedVersion: undefined as string | undefined,
  refuseRefreshes: false,
  /** Set if all devices get the answers for this kind of device. */
  answersFor: undefined as 'phone' | 'tv' | undefined,
  programmeEnds: [] as ProgrammeEnd[],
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
