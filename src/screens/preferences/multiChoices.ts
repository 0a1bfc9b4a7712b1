import { gaEvents } from '#/analytics';

export type MultiChoice = {
  /** Text key of the page's title. */
  title: string;
  /** The key of the options in the configuration, and of the current choice in the route's parameters. */
  source: 'genre' | 'languages';
  /** The field of the profile that the choice is saved in. */
  field: 'genres' | 'languages';
  event: string;
  /** The event's parameter that names the tapped item. */
  eventParameter: string;
  /** Text key of the message after a failed save. */
  failure: string;
};

/** Keyed by the name of the page's route. */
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
