import type { BrowserHistory } from './browserHistory.types';
import { addressPrefix, addressSuffix } from './startAddress.web';

/**
 * The length of the history when the app last changed it. Since then, pages in frames may have added entries, for
 * instance a bank's pages during a payment.
 */
let knownLength = window.history.length;

/** Identifies this run of the app. History entries from before a reload have another `run`. */
const run = performance.timeOrigin;

export const browserHistory: BrowserHistory | null = {
  write: (entry, address, isNew) => {
    const url = address === undefined ? undefined : `${addressPrefix}${address}${addressSuffix}`;
    window.history[isNew ? 'pushState' : 'replaceState']({ run, entry }, '', url);
    if (isNew) knownLength = window.history.length;
  },
  travel: (steps) => {
    const { history, navigation } = window;
    // The Navigation API leaves out the entries of frames, but some browsers lack it.
    const target = navigation?.entries()[(navigation.currentEntry?.index ?? 0) + steps];
    if (target) navigation.traverseTo(target.key);
    else history.go(steps - Math.max(0, history.length - knownLength));
    knownLength = history.length;
  },
  listen: (onArrive) => {
    const arrive = ({ state }: PopStateEvent) => {
      knownLength = window.history.length;
      if (state?.run === run) onArrive(state.entry);
      // The entry was added before a reload, and the app's state for it is lost. So the app restarts at the entry's
      // address.
      else window.location.reload();
    };
    window.addEventListener('popstate', arrive);
    return () => window.removeEventListener('popstate', arrive);
  },
};
