/**
 * Maps a language code to its three-letter form and defines the entries for no subtitles and no
 * audio language.
 */
export const LANGUAGE_CODE = { en: 'eng' } as const;

export const SUBTITLE_DEFAULT_OPTION = {
  id: 'off',
  webAppLanguageName: 'Off',
  value: 'Off',
  languageCode: 'off',
} as const;

export const DEFAULT_AUDIO_LANGUAGE = {
  id: 'none',
  webAppLanguageName: 'None',
  value: 'none',
  languageCode: 'none',
} as const;
