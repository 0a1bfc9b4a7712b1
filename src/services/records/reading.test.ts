/*
 * Checks the readers through a sample film that combines them, and `textsByName` on its own.
 */
import { flag, id, list, number, record, text, texts, textsByName } from './reading';

interface Film {
  id: string;
  title?: string;
  year?: number;
  genres?: string[];
  isFree?: boolean;
  parts?: { name?: string }[];
}

const toFilm = record<Film>({
  id,
  title: (title, { name }) => text(title ?? name),
  year: number,
  genres: texts,
  isFree: flag,
  parts: list(record<{ name?: string }>({ name: text })),
});

// In "nothing of use", the empty `year` must not become 0, which is what `Number('')` returns. A
// missing `id` becomes an empty text instead of being left out.
it.each([
  ['either type', { id: 7, year: '2024' }, { id: '7', year: 2024 }],
  ['one value for a list', { id: 'a', genres: 'Drama' }, { id: 'a', genres: ['Drama'] }],
  ['the other name', { id: 'a', name: 'Salt' }, { id: 'a', title: 'Salt' }],
  [
    'records within',
    { id: 'a', parts: [{ name: 1, size: 2 }] },
    { id: 'a', parts: [{ name: '1' }] },
  ],
  ['nothing of use', { year: '', isFree: 'yes', title: {} }, { id: '' }],
  ['no record at all', undefined, { id: '' }],
])('reads %s', (_, sent, film) => {
  // The strict comparison also fails for a key that holds undefined, so unreadable fields have to
  // be absent.
  expect(toFilm(sent)).toStrictEqual(film);
});

it.each([
  ['in one record', { en: 'Salt', sw: 'Chumvi', fr: '' }],
  ['in one for each', [{ en: 'Salt' }, { sw: 'Chumvi' }]],
])('reads texts by their languages %s', (_, sent) => {
  expect(textsByName(sent)).toEqual({ en: 'Salt', sw: 'Chumvi' });
});
