/*
 * Switches the app to a profile: it updates the stored copy, the language and the store, then
 * fetches again what depends on the profile. Data of the former profile is cleared only if the id
 * differs, so the function can also be called to apply new details of the current profile.
 */
import { AsyncStorageKey } from '#/constants/storageKeys';
import { changeLanguage } from '#/localisation';
import { LocalStorageService } from '#/platform/storage';
import { reloadConfiguration } from '#/services/configuration';
import { renewSubscribeDetails } from '#/services/subscriptions';
import { store } from '#/store';
import { setContinueWatchingData, setCurrentProfile } from '#/store/auth';
import { clearFavourites } from '#/store/home';
import { selectCurrentProfile } from '#/store/selectors';
import type { CurrentProfile, ProfileRecord } from '#/store/types';

function forgetFormerProfile() {
  store.dispatch(clearFavourites());
  store.dispatch(setContinueWatchingData([]));
}

/** Sets the profile and its language before it sends requests, because the interceptors add both to every request. */
export function makeProfileCurrent({ id, pinEnabled, ...profile }: ProfileRecord) {
  const currentProfileDetails: CurrentProfile = { profileId: id, ...profile };
  // Must be read before `setCurrentProfile` below, after which the ids would be equal. With no
  // current profile the id is undefined, which counts as another profile.
  const isAnother = selectCurrentProfile(store.getState())?.profileId !== id;
  if (isAnother) forgetFormerProfile();
  LocalStorageService.setItem(AsyncStorageKey.CURRENT_PROFILE_INFO, currentProfileDetails);
  if (profile.appLanguage) changeLanguage(profile.appLanguage);
  store.dispatch(setCurrentProfile(currentProfileDetails));

  if (isAnother) renewSubscribeDetails();
  // Nobody waits for this request, and a failure leaves the switch in place.
  reloadConfiguration().catch(() => {});
}
