/*
 * Checks what `useSeason` keeps when the page replaces its seasons with newly built ones. `show`
 * renders the hook with the entries that `seasonsOf` makes for a title, and the tests then
 * rerender it with a fresh set, so nothing can match by object identity.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { envConfig } from '#/services/environment';
import type { ContentMeta } from '#/services/readers/title';
import { createDemoPlatform } from '../../../demo/server';
import { type SeasonEntry, seasonsOf } from './seasons';
import { useSeason } from './useSeason';

const platform = createDemoPlatform();

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
});
afterAll(() => platform.close());

const series = { contentId: 'dark-tides', contentType: 'series' };
/**
 * With an `episodeOffset` of 20, the two groups get the ids "0" and "20". A count of 25 leaves 5
 * episodes for the second.
 */
const daily = (episodeGrouping: string[], episodeCount: number): ContentMeta => ({
  contentId: 'daily-kitchen',
  contentType: 'series',
  isOpen: true,
  episodeDetails: { episodeGrouping, episodeOffset: 20, episodeCount },
});
const named = [
  { id: 'dark-tides-s1', seasonName: 'The Harbour', episodeCount: 8 },
  { id: 'dark-tides-s2', seasonName: 'The Storm', episodeCount: 8 },
];

const show = (title: ContentMeta) =>
  renderHook((seasons: SeasonEntry[]) => useSeason(seasons, {}, undefined), {
    initialProps: seasonsOf(title),
  });

test.each([
  ['a new episode changes its name', daily(['1-20', '21-25'], 25), daily(['1-20', '21-26'], 26)],
  [
    'the seasons have no numbers',
    { ...series, seasonList: named },
    { ...series, seasonList: named },
  ],
])('a chosen season stays open although %s', async (_, title, renewed) => {
  const { result, rerender } = show(title);
  // These entries aren't the ones that the hook was given. That is enough for `choose`, which
  // stores only the id.
  const [, second] = seasonsOf(title);
  act(() => result.current.choose(second ?? fail('no second season')));
  const next = seasonsOf(renewed);
  rerender(next);
  // The renewed entry is expected, not the chosen object, because only the renewed one has the
  // current name, count and pager.
  expect(result.current.season).toBe(next[1]);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
});

test('episodes stay on the page until they have been fetched again', async () => {
  const title = daily(['1-20', '21-40'], 40);
  const { result, rerender } = show(title);
  await waitFor(() => expect(result.current.episodes).toHaveLength(20));
  const { episodes } = result.current;
  rerender(seasonsOf(title));
  // The pager of the new entry is still empty and the season's id is the same, so the hook returns
  // the very same array.
  expect(result.current.episodes).toBe(episodes);
  await waitFor(() => expect(result.current.episodes).not.toBe(episodes));
  expect(result.current.episodes).toEqual(episodes);
});
