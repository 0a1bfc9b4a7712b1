import { gaEvents } from '#/analytics';
import { applyCustomToast, refusalToast } from '#/components';
import { saveProfileSetting } from '#/flows/settings/saveProfileSetting';
import { getText } from '#/localisation';
import { getLanguageList, getSubtitleLanguageList } from '#/services/configuration';
import { appLanguage, switchLanguage } from '#/services/language';
import { store } from '#/store';
import { selectConfig, selectIsSignedIn } from '#/store/selectors';
import type { CurrentProfile, LanguageRecord, ProfileSettings } from '#/store/types';

export type Option = {
  value: string;
  label?: string;
  /** The name for analytics. */
  name?: string;
};

type TextSetting = {
  [Field in keyof ProfileSettings]-?: ProfileSettings[Field] extends string | undefined
    ? Field
    : never;
}[keyof ProfileSettings];

export type SingleChoice = {
  /** Text key of the page's title. */
  title: string;
  load: () => Promise<Option[]>;
  /** Returns the current choice. `params` are the route's parameters. */
  chosen: (params: ProfileSettings) => string | undefined;
  event: string;
  /** The event's parameter that names the chosen option. */
  eventParameter: string;
  /** If the new choice can't be applied, restores the former one and rejects. */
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

/** Queues the requests, so that the language chosen last is also saved last. */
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

/** Keyed by the name of the page's route. */
export const singleChoices = {
  AppLanguage: {
    title: 'select_app_language',
    load: async () => (await getLanguageList()).map(toOption),
    event: gaEvents.LANGUAGE_APP_UPDATE,
    eventParameter: 'selected_language',
    chosen: appLanguage,
    async apply(value, profile) {
      await switchLanguage(value);
      // Not awaited, so that a viewer who can't read the chosen language can change it again at once.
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
