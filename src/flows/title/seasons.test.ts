/*
 * Loads the groups of a series without seasons from the demo server, once as a phone and once as a
 * television, and counts the episodes in each.
 */
import { fetchContentData } from '#/services/content';
import { envConfig } from '#/services/environment';
import { createDemoPlatform } from '../../../demo/server';
import { seasonsOf } from './seasons';

const platform = createDemoPlatform();

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
});
afterAll(() => platform.close());

test.each(['phone', 'tv'] as const)(
  'with the answers for a %s, the groups of episodes in a series without seasons don’t overlap',
  async (device) => {
    platform.state.control.answersFor = device;
    const series = await fetchContentData({ contentId: 'daily-kitchen', contentType: 'series' });
    const groups = seasonsOf(series);
    // 30 is more than the 20 episodes of a full group, so a group that read on into the next would
    // exceed its expected length.
    await Promise.all(groups.map(({ episodes }) => episodes.loadUpTo(30)));
    expect(groups.map(({ episodes }) => episodes.get().items.length)).toEqual([20, 20, 5]);
  },
);
