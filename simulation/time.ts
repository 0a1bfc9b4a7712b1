import { setImmediate } from 'node:timers';

/*
 * The time of an evening. It only passes when the simulation says so, so that hours take milliseconds. Each device has a
 * clock of its own, because a closed lid stops the timers of one device, but not the evening.
 */

interface Timer {
  at: number;
  run: () => void;
  /** Set for an interval. */
  every?: number;
}

export type Clock = ReturnType<typeof createClock>;

const RealDate = Date;
let now = 0;
const clocks = new Set<Clock>();

export const currentTime = () => now;

class EveningDate extends RealDate {
  constructor(...details: unknown[]) {
    super(...((details.length > 0 ? details : [now]) as [number]));
  }
  static now = () => now;
}

/** Sets the time for everything in this process, the platform included. */
export function beginAt(time: number) {
  now = time;
  clocks.clear();
  globalThis.Date = EveningDate as DateConstructor;
}

export function endTime() {
  globalThis.Date = RealDate;
}

export function createClock() {
  const timers = new Map<number, Timer>();
  let count = 0;
  let stoppedAt: number | undefined;

  function add(run: () => void, milliseconds = 0, every?: number) {
    count += 1;
    timers.set(count, { at: (stoppedAt ?? now) + Math.max(0, milliseconds), run, every });
    return count;
  }

  const clock = {
    setTimeout: (run: (...details: unknown[]) => void, milliseconds = 0, ...details: unknown[]) =>
      add(() => run(...details), milliseconds),
    setInterval: (run: () => void, milliseconds: number) => add(run, milliseconds, milliseconds),
    clear: (timer?: number) => void timers.delete(timer ?? 0),
    /** Nothing happens until `resume`, and then all timers wait as much longer. */
    stop() {
      stoppedAt ??= now;
    },
    resume() {
      const missed = now - (stoppedAt ?? now);
      for (const timer of timers.values()) timer.at += missed;
      stoppedAt = undefined;
    },
    isStopped: () => stoppedAt !== undefined,
    remove: () => clocks.delete(clock),
    /** Returns the timer that is due first. */
    next() {
      let first: [number, Timer] | undefined;
      if (stoppedAt !== undefined) return first;
      for (const entry of timers) if (!first || entry[1].at < first[1].at) first = entry;
      return first;
    },
    run([id, timer]: [number, Timer]) {
      if (timer.every) timer.at += timer.every;
      else timers.delete(id);
      timer.run();
    },
  };
  clocks.add(clock);
  return clock;
}

/** Lets all code run that isn't waiting for a timer or for the service. */
const settled = () => new Promise<void>((resolve) => setImmediate(resolve));

/** More steps than this without an end are an endless loop of the app. */
const MOST_STEPS = 200_000;

async function passUntil(end: number, isEnough?: () => boolean) {
  for (let steps = 0; ; steps += 1) {
    if (steps > MOST_STEPS) throw new Error('The app never comes to rest');
    await settled();
    if (isEnough?.()) return;
    let first: { clock: Clock; entry: [number, Timer] } | undefined;
    for (const clock of clocks) {
      const entry = clock.next();
      if (entry && (!first || entry[1].at < first.entry[1].at)) first = { clock, entry };
    }
    if (!first || first.entry[1].at > end) break;
    now = Math.max(now, first.entry[1].at);
    first.clock.run(first.entry);
  }
  now = end;
}

export const pass = (seconds: number) => passUntil(now + seconds * 1000);

/** Passes time until something is true. Returns whether it became true within the seconds. */
export async function until(isTrue: () => boolean, seconds = 30) {
  await passUntil(now + seconds * 1000, isTrue);
  return isTrue();
}

/** Passes time until the promise has settled. */
export async function wait<Value>(promise: Promise<Value>) {
  let isOver = false;
  const end = () => {
    isOver = true;
  };
  promise.then(end, end);
  if (!(await until(() => isOver, 60))) throw new Error('No end within a minute');
  return promise;
}
