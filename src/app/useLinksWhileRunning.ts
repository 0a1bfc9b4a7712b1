import { useEffect } from 'react';
import { Linking } from 'react-native';
import { receiveLink } from '#/flows/start/receiveLink';
import { readLink } from '#/navigation/links';

/** Opens links that the app receives while it is running. The splash page opens the link that started the app. */
export function useLinksWhileRunning() {
  useEffect(() => {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      const link = readLink(url);
      if (link) receiveLink(link);
    });
    return () => subscription.remove();
  }, []);
}
