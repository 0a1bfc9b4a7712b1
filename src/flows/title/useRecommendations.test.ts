/*
 * Renders `useRecommendations` as on a television, with answers from the demo server, and waits
 * until similar titles arrive.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { envConfig } from '#/services/environment';
import { createDemoPlatform } from '../../../demo/server';
import { useRecommendations } from './useRecommendations';

jest.mock('#/platform/deviceKind', () => ({ deviceKind: 'tv', systemName: 'android' }));

const platform = createDemoPlatform();

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
});
afterAll(() => platform.close());

test('televisions find similar titles by genre, also if the languages of the title are unknown', async () => {
  // Has a genre but no `audioLanguages`: for such a title the hook only fetches if
  // `platformFlags.isTV` is set.
  const film = { contentId: 'night-ferry', contentType: 'movies', genre: ['Thriller'] };
  const { result } = renderHook(() => useRecommendations(film));
  await waitFor(() => expect(result.current.length).toBeGreaterThan(3));
});
