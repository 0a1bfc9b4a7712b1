import type { BrowserHistory } from './browserHistory.types';
import { addressPrefix, addressSuffix } from './startAddress.web';

/** The page's own entries. Others lie between them: for each step in a page that it shows in a frame, a bank's say. */
const ownEntries = window.navigation;

/** Tells this run of the app from those before a reload. */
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
      // A page of an earlier run: the app begins anew at its address.
      else window.location.reload();
    };
    window.addEventListener('popstate', arrive);
    return () => window.removeEventListener('popstate', arrive);
  },
};
