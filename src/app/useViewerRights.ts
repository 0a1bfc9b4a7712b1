import { useEffect } from 'react';
import { fetchFeatureFlag } from '#/services/configuration';
import { fetchSubscribeDetails } from '#/services/subscriptions';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

/** What the viewer may watch, for every page that offers something to play. */
export function useViewerRights() {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  useEffect(() => {
    if (!isSignedIn) return;
    // Who asks for them later fetches them again.
    fetchSubscribeDetails().catch(() => {});
    fetchFeatureFlag().catch(() => {});
  }, [isSignedIn]);
}
