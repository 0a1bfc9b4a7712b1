import type { BrowserHistory } from './browserHistory.types';

/** Only browsers have a history of pages. */
export const browserHistory: BrowserHistory | null = null;
