import { useCallback } from 'react';
import { reloadConfiguration } from '#/services/configuration';
import { LONGEST_AGE, useInFront } from '#/services/fetching/refresh';
import { announceUpdate } from './startApp';

let askedAt = Date.now();

/** Fetches the configuration again when the viewer comes back after a long time, and announces a new version of the app. */
export function useNewConfiguration() {
  useInFront(
    useCallback(() => {
      if (Date.now() - askedAt < LONGEST_AGE) return;
      const before = askedAt;
      askedAt = Date.now();
      reloadConfiguration().then(
        ({ appUpgrade }) => announceUpdate(appUpgrade),
        () => {
          askedAt = before;
        },
      );
    }, []),
  );
}
