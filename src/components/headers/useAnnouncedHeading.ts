import { useEffect } from 'react';
import { announcePage } from '#/platform/announcePage';

/**
 * For a view that takes the place of another one without a navigation: screen readers read out its heading, like that
 * of a new page.
 */
export function useAnnouncedHeading(heading: string) {
  useEffect(() => announcePage(heading), [heading]);
}
