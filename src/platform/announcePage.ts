import { readOut } from './readOut';

/**
 * Call this when a page's content is replaced without a navigation. Systems only announce the headings of new pages by
 * themselves.
 */
export const announcePage = (heading: string) => readOut(heading);
