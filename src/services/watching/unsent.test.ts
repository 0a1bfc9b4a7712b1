/*
 * Checks that unreadable data in the storage yields an empty queue and doesn't prevent new
 * positions from being stored and read back.
 */
import { AsyncStorageKey } from '#/constants/storageKeys';
import { LocalStorageService } from '#/platform/storage';
import { keepUnsentTitle, unsentTitlesOf } from './unsent';

const position = { contentId: 'night-ferry', watchDuration: 40 };
const title = { owner: 'amani', titleId: 'night-ferry', expected: [null], positions: [position] };

test.each([
  ['a record', { amani: [position] }],
  ['a list without positions', [null, 'night-ferry', { owner: 'amani', place: 40 }]],
  ['positions of another form', [{ ...title, titleId: 'other', positions: [40, null] }]],
])('positions are kept although another version of the app has stored %s', (_, stored) => {
  LocalStorageService.setItem(AsyncStorageKey.UNSENT_POSITIONS, stored);
  expect(unsentTitlesOf('amani')).toEqual([]);
  keepUnsentTitle(title as Parameters<typeof keepUnsentTitle>[0]);
  // In the last row, the stored title has another id, so the new one doesn't replace it. It is
  // missing here because `readAll` leaves it out: neither 40 nor null has a `contentId`.
  expect(unsentTitlesOf('amani')).toEqual([title]);
});
