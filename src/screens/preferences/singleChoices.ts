import { gaEvents } from '#/analytics';
import { applyCustomToast, refusalToast } from '#/components';
import { getText } from '#/localisation';
import { getLanguageList, getSubtitleLanguageList } from '#/services/configuration';
import { appLanguage, switchLanguage } from '#/services/language';
import { store } from '#/store';
import type { CurrentProfile, LanguageRecord, ProfileSettings } from '#/store/records';
import { selectConfig, selectIsSignedIn } from '#/store/selectors';
import { saveProfileSetting } from './saveProfileSetting';

export type Option = {
  /** What is saved. */
  value: string;
  label?: string;
  /** What analytics calls it. */
  name?: string;
};

type TextSetting = {
  [Field in keyof ProfileSettings]-?: ProfileSettings[Field] extends string | undefined
    ? Field
    : never;
}[keyof ProfileSettings];

export type SingleChoice = {
  /** Key of its text. */
  title: string;
  load: () => Promise<Option[]>;
  /** What is chosen when the page opens with these parameters. */
  chosen: (params: ProfileSettings) => string | undefined;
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

const savedAs = (field: TextSetting): Pick<SingleChoice, 'chosen' | 'apply'> => ({
  chosen: (params) => params[field],
  async apply(value, profile) {
    applyCustomToast(await saveProfileSetting(profile, field, value));
  },
});

let languageSaves = Promise.resolve();

/** The next pick of the profile brings its language back, so it has to know the new one. */
function saveLanguage(code: string, profile: CurrentProfile | null) {
  languageSaves = languageSaves.then(async () => {
    if (appLanguage() !== code) return;
    try {
      await saveProfileSetting(profile, 'appLanguage', code);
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
