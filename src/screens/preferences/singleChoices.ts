import { gaEvents } from '#/analytics';
import { applyCustomToast, refusalToast } from '#/components';
import { getText } from '#/localisation';
import { getLanguageList, getSubtitleLanguageList } from '#/services/configuration';
import { appLanguage, switchLanguage } from '#/services/language';
import { store } from '#/store';
import { setCurrentProfile } from '#/store/auth';
import type { CurrentProfile, LanguageRecord } from '#/store/records';
import { selectConfig, selectCurrentProfile, selectIsSignedIn } from '#/store/selectors';
import { saveProfileSettings } from './saveProfileSettings';

export type Option = {
  /** What is saved. */
  value: string;
  label?: string;
  /** What analytics calls it. */
  name?: string;
};

/** A field of the profile, and the parameter that its page is opened with. */
export type ProfileField = 'audioLanguage' | 'subtitleLanguage' | 'videoQuality';

export type SingleChoice = {
  /** Key of its text. */
  title: string;
  load: () => Promise<Option[]>;
  /** What is chosen when the page opens with these parameters. */
  chosen: (params: { [Field in ProfileField]?: string }) => string | undefined;
  event: string;
  /** The event's parameter for what was picked. */
  eventParameter: string;
  /** Puts a choice into effect; when it can't, it leaves everything as it was and rejects. */
  apply: (value: string, profile: CurrentProfile | null) => Promise<void>;
};

const toOption = ({ languageCode, languageName, webAppLanguageName }: LanguageRecord): Option => ({
  value: languageCode,
  label: webAppLanguageName,
  name: languageName,
});

const plainOption = (name: string, value = name): Option => ({ value, label: getText(name), name });

/** The players read these fields when a title starts, so they change at once; the server follows. */
const savedAs = (field: ProfileField): Pick<SingleChoice, 'chosen' | 'apply'> => ({
  chosen: (params) => params[field],
  async apply(value, profile) {
    const show = (shown?: string) => {
      const current = selectCurrentProfile(store.getState());
      if (current?.profileId !== profile?.profileId) return;
      store.dispatch(setCurrentProfile({ ...current, [field]: shown }));
    };
    const former = selectCurrentProfile(store.getState())?.[field];
    show(value);
    try {
      applyCustomToast(await saveProfileSettings(profile, { [field]: value }));
    } catch (failure) {
      show(former);
      throw failure;
    }
  },
});

let languageSaves = Promise.resolve();

/** The next pick of the profile brings its language back, so it has to know the new one. */
function saveLanguage(code: string, profile: CurrentProfile | null) {
  languageSaves = languageSaves.then(async () => {
    if (appLanguage() !== code) return;
    try {
      await saveProfileSettings(profile, { appLanguage: code });
    } catch {
      refusalToast(getText('app_language_not_saved'));
    }
  });
}

/** By the name of the page's route. */
export const singleChoices = {
  AppLanguage: {
    title: 'select_app_language',
    load: async () => (await getLanguageList()).map(toOption),
    event: gaEvents.LANGUAGE_APP_UPDATE,
    eventParameter: 'selected_language',
    chosen: appLanguage,
    async apply(value, profile) {
      await switchLanguage(value);
      // Whoever can't read the app gets out of the language, however the profile service fares.
      if (selectIsSignedIn(store.getState())) saveLanguage(value, profile);
    },
  },
  AudioLanguage: {
    title: 'select_audio_language',
    load: async () => [plainOption('None'), ...(await getLanguageList()).map(toOption)],
    event: gaEvents.LANGUAGE_AUDIO_UPDATE,
    eventParameter: 'audio_language',
    ...savedAs('audioLanguage'),
  },
  SubtitleLanguage: {
    title: 'select_subtitle_language',
    load: async () => [
      plainOption('Off', 'off'),
      ...(await getSubtitleLanguageList()).map(toOption),
    ],
    event: gaEvents.LANGUAGE_SUBTITLE_UPDATE,
    eventParameter: 'subtitle_language',
    ...savedAs('subtitleLanguage'),
  },
  VideoQuality: {
    title: 'select_video_quality',
    load: async () =>
      (selectConfig(store.getState())?.config?.videoQuality ?? []).map((text) => plainOption(text)),
    event: gaEvents.VIDEO_QUALITY_UPDATE,
    eventParameter: 'video_quality',
    ...savedAs('videoQuality'),
  },
} satisfies Record<string, SingleChoice>;
