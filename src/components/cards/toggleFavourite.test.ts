import { addContentToFavourite } from '#/services/favourites';
import { toggleFavourite } from './toggleFavourite';

jest.mock('#/services/favourites');

test('the second press of an accidental double tap is ignored', async () => {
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
