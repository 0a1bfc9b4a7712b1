import { isExpected, isOvertaken } from './rules';

const e1 = { contentId: 'e1', watchDuration: 30 };

test.each([
  ['nothing has changed', [e1], e1, true],
  ['an answer was lost', [e1, { ...e1, watchDuration: 40 }], { ...e1, watchDuration: 40 }, true],
  ['another second was reached', [e1], { ...e1, watchDuration: 50 }, false],
  ['another episode was watched', [e1], { ...e1, contentId: 'e2' }, false],
  ['the film was finished', [e1], null, false],
  ['the title was never watched', [null], null, true],
  ['the seconds were never known', [{ contentId: 'e1' }], e1, false],
])('positions that were left over are sent or dropped when %s', (_, expected, last, isSent) => {
  expect(isExpected(expected, last)).toBe(isSent);
});

test.each([
  ['is further on', 45, 70, true],
  ['was passed here', 75, 70, false],
  ['has started the film again', 45, 10, false],
  ['has finished the film', 45, 0, true],
  ['is further on, but the film has ended here', 0, 70, false],
  ['was not used', 20, 30, false],
])('a running player when the other device %s', (_, watchDuration, found, expected) => {
  expect(isOvertaken(watchDuration, { expected: [30], found })).toBe(expected);
});
