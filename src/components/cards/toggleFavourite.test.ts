/*
 * Checks with fake timers that a second press 300 ms after the first is ignored, while a third at
 * 600 ms, past the 500 ms lock, gets through again.
 */
import { addContentToFavourite } from '#/services/favourites';
import { toggleFavourite } from './toggleFavourite';

jest.mock('#/services/favourites');

test('an accidental double tap changes a favourite only once', async () => {
  jest.useFakeTimers();
  const film = { id: 'night-ferry', contentType: 'movies' };
  toggleFavourite(film);
  await jest.advanceTimersByTimeAsync(300);
  toggleFavourite(film);
  expect(addContentToFavourite).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(300);
  toggleFavourite(film);
  expect(addContentToFavourite).toHaveBeenCalledTimes(2);
});
