import { useSyncExternalStore } from 'react';
import { dayOf } from './dates';

/** As exact as a guide has to be. Programmes begin at whole minutes. */
const STEP_MILLISECONDS = 10_000;

const watchers = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

function waitForNextStep() {
  timer = setTimeout(
    () => {
      for (const watcher of watchers) watcher();
      waitForNextStep();
    },
    STEP_MILLISECONDS - (Date.now() % STEP_MILLISECONDS),
  );
}

/** Runs every ten seconds, until the returned function is called. */
export function onClockStep(watcher: () => void) {
  if (watchers.size === 0) waitForNextStep();
  watchers.add(watcher);
  return () => {
    watchers.delete(watcher);
    if (watchers.size === 0) clearTimeout(timer);
  };
}

const readClock = () => Date.now() - (Date.now() % STEP_MILLISECONDS);

/** The time in steps of ten seconds, for everything that shows what is on air: one clock ticks for all. */
export const useNow = () => useSyncExternalStore(onClockStep, readClock);

/** Its day, for what only changes at midnight. */
export const useToday = () => useSyncExternalStore(onClockStep, () => dayOf(Date.now()));
