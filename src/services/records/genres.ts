import { list, record, texts } from './reading';

export interface Genres {
  primary: string[];
  secondary: string[];
}

const toGroup = record<{ genre?: string[] }>({ genre: texts });

const namesIn = (groups: unknown) =>
  list(toGroup)(groups)?.flatMap(({ genre = [] }) => genre) ?? [];

/** The names of the main and of all genres, each as a flat list. */
export const flattenGenres = record<Genres>({ primary: namesIn, secondary: namesIn });
