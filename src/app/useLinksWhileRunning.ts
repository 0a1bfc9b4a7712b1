import { useEffect } from 'react';
import { Linking } from 'react-native';
import { followLink } from '#/flows/followIntention';
import { readLink } from '#/navigation/links';
import { store } from '#/store';
import { setDeepLinkTriggered } from '#/store/auth';

/** Follows links that reach the running app; the splash screen follows the one it was opened with. */
export function useLinksWhileRunning() {
  useEffect(() => {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      const link = readLink(url);
      store.dispatch(setDeepLinkTriggered(link !== null));
      if (link) followLink(link);
    });
    return () => subscription.remove();
  }, []);
}
