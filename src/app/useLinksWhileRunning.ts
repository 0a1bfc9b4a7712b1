import { useEffect } from 'react';
import { Linking } from 'react-native';
import { followLink } from '#/flows/followIntention';
import { readLink } from '#/navigation/links';
import { store } from '#/store';
import { setDeepLinkTriggered } from '#/store/auth';

/** Opens links that the app receives while it is running. The splash page opens the link that started the app. */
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
