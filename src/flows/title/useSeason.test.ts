import { act, renderHook } from '@testing-library/react-native';
import { seasonsOf } from './seasons';
import { useSeason } from './useSeason';

const daily = (episodeGrouping: string[], episodeCount: number) =>
  seasonsOf({
    contentId: 'daily-kitchen',
    contentType: 'series',
    isOpen: true,
    episodeDetails: { episodeGrouping, episodeOffset: 20, episodeCount },
  });

test('a chosen group of episodes stays open when a new episode changes its name', () => {
  const yesterday = daily(['1-20', '21-25'], 25);
  const { result, rerender } = renderHook(
    (seasons: typeof yesterday) => useSeason(seasons, {}, undefined),
    { initialProps: yesterday },
  );
  act(() => result.current.choose(yesterday[1] ?? fail('no second group')));
  rerender(daily(['1-20', '21-26'], 26));
  expect(result.current.season?.seasonName).toBe('21-26');
});
