import { gaEvents, logGAEvent } from '#/analytics';
import { updateAccountSettings } from '#/services/profiles';
import { store } from '#/store';
import { setCurrentProfile } from '#/store/auth';
import { selectCurrentProfile } from '#/store/selectors';
import type { CurrentProfile, ProfileSettings } from '#/store/types';

/** Changes the store at once, and back if the request fails. Resolves with the backend's message for the viewer. */
export async function saveProfileSetting<Field extends keyof ProfileSettings>(
  profile: CurrentProfile | null,
  field: Field,
  value: ProfileSettings[Field],
) {
  const { profileId = '', profileName = '' } = profile ?? {};
  const show = (shown: ProfileSettings[Field]) => {
    const current = selectCurrentProfile(store.getState());
    // If the viewer has switched to another profile during the request, that profile keeps its own setting.
    if (current?.profileId !== profile?.profileId) return;
    store.dispatch(setCurrentProfile({ ...current, [field]: shown }));
  };
  const former = selectCurrentProfile(store.getState())?.[field];
  show(value);
  try {
    const { message } = await updateAccountSettings({ profileId, profileName, [field]: value });
    return message;
  } catch (failure) {
    show(former);
    const error = failure instanceof Error ? failure.message : 'N/A';
    logGAEvent(gaEvents.SETTINGS_UPDATE_FAILURE, { error });
    throw failure;
  }
}
