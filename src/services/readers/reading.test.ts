/*
 * Tests the field readers together, through a small record that uses most of them, and
 * `textsByName` separately. Each case pairs an answer with the exact record expected from it.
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

// Unreadable values disappear from the record, except that a missing `id` becomes an empty string.
it.each([
  ['numbers and texts of either type', { id: 7, year: '2024' }, { id: '7', year: 2024 }],
  ['flags as texts', { id: 'a', isFree: 'true' }, { id: 'a', isFree: true }],
  ['flags as numbers', { id: 'a', isFree: 0 }, { id: 'a', isFree: false }],
  ['a single value as a list', { id: 'a', genres: 'Drama' }, { id: 'a', genres: ['Drama'] }],
  ['a field by its other name', { id: 'a', name: 'Salt' }, { id: 'a', title: 'Salt' }],
  [
    'nested records',
    { id: 'a', parts: [{ name: 1, size: 2 }] },
    { id: 'a', parts: [{ name: '1' }] },
  ],
  ['values of the wrong type as missing', { year: '', isFree: 'yes', title: {} }, { id: '' }],
  ['a missing record as an empty one', undefined, { id: '' }],
])('reads %s', (_, sent, film) => {
  // Strict equality also fails if a missing field is present with the value undefined, which
  // `toEqual` would overlook.
  expect(toFilm(sent)).toStrictEqual(film);
});

// The empty `fr` has to be dropped, and the list merged into one object.
it.each([
  ['in one record', { en: 'Salt', sw: 'Chumvi', fr: '' }],
  ['in one record for each language', [{ en: 'Salt' }, { sw: 'Chumvi' }]],
])('reads texts by their languages %s', (_, sent) => {
  expect(textsByName(sent)).toEqual({ en: 'Salt', sw: 'Chumvi' });
});
