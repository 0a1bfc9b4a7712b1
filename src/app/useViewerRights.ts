import { useEffect } from 'react';
import { fetchFeatureFlag } from '#/services/configuration';
import { fetchSubscribeDetails } from '#/services/subscriptions';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

/** Fetches the account's subscriptions and the feature flags before any page needs them. */
export function useViewerRights() {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  useEffect(() => {
    if (!isSignedIn) return;
    // A failure does no harm: `findAccess` fetches the subscriptions again.
    fetchSubscribeDetails().catch(() => {});
    fetchFeatureFlag().catch(() => {});
  }, [isSignedIn]);
}
