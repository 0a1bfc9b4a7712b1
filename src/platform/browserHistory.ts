import type { BrowserHistory } from './browserHistory.types';

/** Devices have none. */
export const browserHistory: BrowserHistory | null = null;
