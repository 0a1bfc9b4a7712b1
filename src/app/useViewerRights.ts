import { useEffect } from 'react';
import { fetchFeatureFlag } from '#/services/configuration';
import { useAfterHours } from '#/services/fetching/refresh';
import { fetchSubscribeDetails } from '#/services/subscriptions';
import { store, useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

const fetchRights = async () =>
  selectIsSignedIn(store.getState()) && Promise.all([fetchSubscribeDetails(), fetchFeatureFlag()]);

/** Fetches the account's subscriptions and the feature flags before any page needs them. */
export function useViewerRights() {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another viewer has other rights
  useEffect(() => {
    // A failure does no harm: `findAccess` fetches the subscriptions again.
    fetchRights().catch(() => {});
  }, [isSignedIn]);
  useAfterHours(fetchRights);
}
