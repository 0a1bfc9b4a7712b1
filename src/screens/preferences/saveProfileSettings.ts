import { gaEvents, logGAEvent } from '#/analytics';
import { updateAccountSettings } from '#/services/profiles';
import type { CurrentProfile, ProfileRecord } from '#/store/records';

type Settings = Pick<
  ProfileRecord,
  'appLanguage' | 'audioLanguage' | 'subtitleLanguage' | 'videoQuality' | 'languages' | 'genres'
>;

/** Saves settings of a profile on the server; resolves with what the viewer reads about it. */
export async function saveProfileSettings(profile: CurrentProfile | null, settings: Settings) {
  const { profileId = '', profileName = '' } = profile ?? {};
  try {
    const { message } = await updateAccountSettings({ profileId, profileName, ...settings });
    return message;
  } catch (failure) {
    const error = failure instanceof Error ? failure.message : 'N/A';
    logGAEvent(gaEvents.SETTINGS_UPDATE_FAILURE, { error });
    throw failure;
  }
}
