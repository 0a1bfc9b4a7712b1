import { list, record, texts } from './reading';

export interface Genres {
  primary: string[];
  secondary: string[];
}

const toGroup = record<{ genre?: string[] }>({ genre: texts });

const namesIn = (groups: unknown) =>
  list(toGroup)(groups)?.flatMap(({ genre = [] }) => genre) ?? [];

/** Returns names only: `primary` has the main genres, `secondary` has all of them. */
export const flattenGenres = record<Genres>({ primary: namesIn, secondary: namesIn });
