/*
 * Checks how chosen filters end up in a search request, when two sets of filters count as equal,
 * and how pages of results are merged. The filters are built through `toggleFilter` itself, so the
 * expectations cover the whole path from choosing an option to the request.
 */
import { areSameFilters, type Filters, searchRequestOf, toggleFilter } from './filters';
import { hasMoreIn, mergeSearchData } from './results';

/**
 * `toggleFilter` reads only the name and `isMulti`, so the other fields just satisfy the type.
 */
const group = (name: string, isMulti: boolean) => ({ name, label: name, isMulti, filters: [] });
const genres = group('genres', true);
const sortBy = group('sortBy', false);
/**
 * Applies the choices from left to right, starting without filters. Repeating a choice therefore
 * removes the option again.
 */
const choose = (...choices: [ReturnType<typeof group>, string][]) =>
  choices.reduce<Filters>((filters, [of, option]) => toggleFilter(filters, of, option), {});

test.each([
  ['no filters', choose(), { contentType: ['ALL'], promotionType: 'ALL', sortBy: '' }],
  ['several options of a group', choose([genres, 'A'], [genres, 'B']), { genres: ['A', 'B'] }],
  [
    'an option that was removed again',
    choose([genres, 'A'], [genres, 'B'], [genres, 'A']),
    { genres: ['B'] },
  ],
  [
    'two options of a group that allows only one',
    choose([sortBy, 'NEW'], [sortBy, 'OLD']),
    { sortBy: 'OLD' },
  ],
  [
    'an option that was removed again from a group that allows only one',
    choose([sortBy, 'NEW'], [sortBy, 'NEW']),
    { sortBy: '' },
  ],
  [
    'one option that the service expects as a list',
    choose([group('contentType', false), 'SERIES']),
    { contentType: ['SERIES'] },
  ],
  ['an option of a new group', choose([group('mood', false), 'CALM']), { mood: 'CALM' }],
])('the search request after choosing %s', (_, filters, body) => {
  // Fields that a row doesn't mention, such as the page number, are ignored, but a list must match
  // completely.
  expect(searchRequestOf('the', filters, 1)).toMatchObject({ searchQuery: 'the', ...body });
});

test('filters count as the same in whatever order they were chosen', () => {
  const one = choose([genres, 'A'], [genres, 'B'], [sortBy, 'NEW']);
  expect(areSameFilters(one, choose([sortBy, 'NEW'], [genres, 'B'], [genres, 'A']))).toBe(true);
  expect(areSameFilters(one, choose([genres, 'A'], [genres, 'B']))).toBe(false);
});

test('further pages are added without duplicates, until one brings nothing new', () => {
  const episode = (episodeNumber: number) => ({ id: 'tides', seasonNumber: 1, episodeNumber });
  const [ferry, lights] = [{ id: 'ferry' }, { id: 'lights' }];
  const shown = {
    EPISODES: { count: 30, contents: [episode(1), episode(2)] },
    MOVIES: { count: 3, contents: [ferry, lights] },
  };
  const page = {
    SERIES: { count: 1, contents: [{ id: 'tides' }] },
    EPISODES: { count: 30, contents: [episode(2), episode(3)] },
    MOVIES: { count: 3, contents: [lights] },
  };
  // Episode 2 comes twice, so the count of episodes drops from 30 to 29. `lights` comes twice as
  // well, which takes the movies from 3 to 2.
  const merged = mergeSearchData(shown, page);
  const episodes = [episode(1), episode(2), episode(3)];
  expect(merged).toEqual({
    EPISODES: { count: 29, contents: episodes },
    MOVIES: { count: 2, contents: [ferry, lights] },
    SERIES: page.SERIES,
  });
  // `SERIES` comes last because groups that are already shown keep their place.
  expect(Object.values(merged).map(hasMoreIn)).toEqual([true, false, false]);
  // Merging the same page again adds nothing, so each count falls to the number of items present,
  // for example from 29 to 3 episodes.
  expect(Object.values(mergeSearchData(merged, page)).some(hasMoreIn)).toBe(false);
});
