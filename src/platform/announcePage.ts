import { readOut } from './readOut';

/**
 * Call this when a page's content is replaced without a navigation. Systems only announce the headings of new pages by
 * themselves. `page` is a unique key.
 */
export const announcePage = (_page: string, heading: string) => readOut(heading);
