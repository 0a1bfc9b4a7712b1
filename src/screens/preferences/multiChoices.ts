import { gaEvents } from '#/analytics';

export type MultiChoice = {
  /** Key of its text. */
  title: string;
  /** Names what the configuration offers, and the parameter that the page is opened with. */
  source: 'genre' | 'languages';
  /** The field of the profile. */
  field: 'genres' | 'languages';
  event: string;
  /** The event's parameter for what was tapped. */
  eventParameter: string;
  /** Key of the text after a save that failed. */
  failure: string;
};

/** By the name of the page's route. */
export const multiChoices = {
  Genres: {
    title: 'select_genres',
    source: 'genre',
    field: 'genres',
    event: gaEvents.PREFERENCE_GENRE_UPDATE,
    eventParameter: 'preference_genre',
    failure: 'genres_not_saved',
  },
  LanguageSetting: {
    title: 'select_Languages',
    source: 'languages',
    field: 'languages',
    event: gaEvents.PREFERENCE_LANGUAGE_UPDATE,
    eventParameter: 'preference_language',
    failure: 'languages_not_saved',
  },
} satisfies Record<string, MultiChoice>;
