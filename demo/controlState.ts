export type Failure = {
  /** Hits requests whose path contains this text; "" hits them all. */
  path: string;
  /** How many requests fail; 1 unless given. */
  times?: number;
  /**
   * An HTTP status, a web page, JSON that breaks off, or a connection closed without an answer.
   * Browsers ask again by themselves after the last one: order it twice. "lost" carries the request out and
   * answers with a web page all the same.
   */
  with: number | 'html' | 'cut' | 'nothing' | 'lost';
};

/** Holds answers back: for so long, or until `calm` is ordered. */
export type Delay = { path: string; milliseconds?: number };

export const createControlState = () => ({
  apiKey: 'demo-key-1',
  captcha: false,
  forcedVersion: undefined as string | undefined,
  recommendedVersion: undefined as string | undefined,
  refuseRefreshes: false,
  /** When the programmes on air end, out of turn. Epoch milliseconds. */
  programmeEnd: undefined as number | undefined,
  failures: [] as Required<Failure>[],
  delays: [] as Delay[],
  /** Aborted when the delays end before their time. */
  calm: new AbortController(),
});

export type ControlState = ReturnType<typeof createControlState>;
