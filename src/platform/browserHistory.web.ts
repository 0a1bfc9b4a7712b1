import type { BrowserHistory } from './browserHistory.types';
import { addressPrefix, addressSuffix } from './startAddress.web';

/**
 * The Navigation API, which some browsers lack. Unlike `window.history` it skips the entries that pages in frames have
 * added, for instance a bank's page during a payment.
 */
const ownEntries = window.navigation;

/** Identifies this run of the app. History entries from before a reload have another `run`. */
const run = performance.timeOrigin;

export const browserHistory: BrowserHistory | null = {
  write: (entry, address, isNew) => {
    const url = address === undefined ? undefined : `${addressPrefix}${address}${addressSuffix}`;
    window.history[isNew ? 'pushState' : 'replaceState']({ run, entry }, '', url);
  },
  travel: (steps) => {
    const target = ownEntries?.entries()[(ownEntries.currentEntry?.index ?? 0) + steps];
    if (target) ownEntries?.traverseTo(target.key);
    else window.history.go(steps);
  },
  listen: (onArrive) => {
    const arrive = ({ state }: PopStateEvent) => {
      if (state?.run === run) onArrive(state.entry);
      // The entry was added before a reload, and the app's state for it is lost. So the app restarts at the entry's
      // address.
      else window.location.reload();
    };
    window.addEventListener('popstate', arrive);
    return () => window.removeEventListener('popstate', arrive);
  },
};
