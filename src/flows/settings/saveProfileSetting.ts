import { gaEvents, logGAEvent } from '#/analytics';
import { getProfileList, updateAccountSettings } from '#/services/profiles';
import { store } from '#/store';
import { setCurrentProfile } from '#/store/auth';
import { selectCurrentProfile } from '#/store/selectors';
import type { CurrentProfile, ProfileSettings } from '#/store/types';

/** The service requires the name with every change. Another device may have changed it since it was fetched. */
async function newestNameOf({ profileId, profileName = '' }: CurrentProfile) {
  const profiles = await getProfileList().catch(() => []);
  return profiles.find(({ id }) => id === profileId)?.profileName ?? profileName;
}

/** Changes the store at once, and back if the request fails. Resolves with the backend's message for the viewer. */
export async function saveProfileSetting<Field extends keyof ProfileSettings>(
  profile: CurrentProfile | null,
  field: Field,
  value: ProfileSettings[Field],
) {
  const { profileId = '' } = profile ?? {};
  const show = (shown: ProfileSettings[Field]) => {
    const current = selectCurrentProfile(store.getState());
    // If the viewer has switched to another profile during the request, that profile keeps its own setting.
    if (current?.profileId !== profile?.profileId) return;
    store.dispatch(setCurrentProfile({ ...current, [field]: shown }));
  };
  const former = selectCurrentProfile(store.getState())?.[field];
  show(value);
  try {
    const profileName = profile ? await newestNameOf(profile) : '';
    // The list of profiles has put the former value into the store.
    show(value);
    const { message } = await updateAccountSettings({ profileId, profileName, [field]: value });
    return message;
  } catch (failure) {
    show(former);
    const error = failure instanceof Error ? failure.message : 'N/A';
    logGAEvent(gaEvents.SETTINGS_UPDATE_FAILURE, { error });
    throw failure;
  }
}
