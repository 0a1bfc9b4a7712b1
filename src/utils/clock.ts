import { useSyncExternalStore } from 'react';
import { dayOf } from './dates';

/** Programmes begin at whole minutes, so updates every ten seconds are exact enough for a guide. */
const STEP_MILLISECONDS = 10_000;

/**
 * Each device has its own delay after full ten seconds. Otherwise all devices would send their requests at the same
 * moment when a programme ends.
 */
const DELAY = Math.random() * STEP_MILLISECONDS;

const watchers = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Phones go on showing times in the old time zone after a journey, because Hermes, their JavaScript engine, remembers
 * the zone. It only asks the system again for a date that it hasn't converted before, so this picks a random one. No
 * test can show that, because Node notices a new zone by itself.
 */
const noticeNewTimeZone = () => new Date(Math.random() * 1e12).getHours();

function waitForNextStep() {
  timer = setTimeout(
    () => {
      noticeNewTimeZone();
      for (const watcher of watchers) watcher();
      waitForNextStep();
    },
    STEP_MILLISECONDS - ((Date.now() - DELAY) % STEP_MILLISECONDS),
  );
}

export function onClockStep(watcher: () => void) {
  if (watchers.size === 0) waitForNextStep();
  watchers.add(watcher);
  return () => {
    watchers.delete(watcher);
    if (watchers.size === 0) clearTimeout(timer);
  };
}

const readClock = () => Date.now() - (Date.now() % STEP_MILLISECONDS);

/** Returns the current time and re-renders the component every ten seconds. All components share one timer. */
export const useNow = () => useSyncExternalStore(onClockStep, readClock);

/** Returns the current day and re-renders the component only at midnight. */
export const useToday = () => useSyncExternalStore(onClockStep, () => dayOf(Date.now()));
