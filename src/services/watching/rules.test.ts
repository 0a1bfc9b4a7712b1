/*
 * Checks the two decisions about other devices: whether a queued position may still be sent, and
 * whether a running player has been overtaken. Both functions get all they need as arguments, so
 * the tables need neither a store nor a service.
 */
import { isExpected, isOvertaken } from './rules';

const e1 = { contentId: 'e1', watchDuration: 30 };

test.each([
  ['is sent if nothing has changed', [e1], e1, true],
  [
    'is sent if an answer was lost',
    [e1, { ...e1, watchDuration: 40 }],
    { ...e1, watchDuration: 40 },
    true,
  ],
  ['is dropped if another second was reached', [e1], { ...e1, watchDuration: 50 }, false],
  ['is dropped if another episode was watched', [e1], { ...e1, contentId: 'e2' }, false],
  ['is dropped if the film was finished', [e1], null, false],
  ['is sent if the title was never watched', [null], null, true],
  ['is dropped if the seconds were never known', [{ contentId: 'e1' }], e1, false],
])('a position that could not be sent earlier %s', (_, expected, last, isSent) => {
  expect(isExpected(expected, last)).toBe(isSent);
});

test.each([
  ['is overtaken by a device that is further on', 45, 70, true],
  ['isn’t overtaken by a device that it has passed', 75, 70, false],
  ['isn’t overtaken by a device that has started the film again', 45, 10, false],
  ['is overtaken by a device that has finished the film', 45, 0, true],
  ['isn’t overtaken after the end of its film', 0, 70, false],
  ['isn’t overtaken by a device that was not used', 20, 30, false],
])('a player %s', (_, watchDuration, found, expected) => {
  // The only known position is 30, so finding 30 doesn't count as another device's work, although
  // it is further on than 20. An unknown 70 overtakes a player at 45, but not one at 75.
  expect(isOvertaken(watchDuration, { expected: [30], found })).toBe(expected);
});
