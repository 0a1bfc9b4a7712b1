/*
 * Checks that the slots of a channel cover the time from 14:00 to midnight without gaps or
 * overlaps. Programmes pass through `toChannel` first, as `fillSlots` doesn't sort and takes the
 * start of the next entry as a limit. Each slot is then written as a short text, with a dash where
 * no programme is known.
 */
import dayjs from 'dayjs';
import { toChannel } from '#/services/readers/channel';
import { fillSlots } from './guide';

const at = (time: string, day = '2026-12-03') => dayjs(`${day}T${time}`).valueOf();
const midnight = at('00:00', '2026-12-04');

// "On air" began at 13:30, but its slot starts at 14:00, where the filled time begins.
// "Overrunning" is cut from 15:10 to 15:00, when "On time" starts. Programmes with the same times
// share one slot.
test.each<[name: string, programmes: [string, number, number][], expected: string[]]>([
  ['nothing known', [], ['14:00 – 00:00']],
  [
    'gaps, a programme that is over and one past midnight, in no order',
    [
      ['Late', at('23:00'), at('01:00', '2026-12-04')],
      ['Over', at('12:00'), at('13:00')],
      ['On air', at('13:30'), at('15:00')],
      ['Next', at('16:00'), at('17:00')],
    ],
    [
      '14:00 On air 15:00',
      '15:00 – 16:00',
      '16:00 Next 17:00',
      '17:00 – 23:00',
      '23:00 Late 00:00',
    ],
  ],
  [
    'one that is longer than a day',
    [['Long', at('09:00', '2026-12-01'), at('09:00', '2026-12-08')]],
    ['14:00 Long 00:00'],
  ],
  [
    'overlaps',
    [
      ['Overrunning', at('14:00'), at('15:10')],
      ['On time', at('15:00'), at('23:00')],
      ['Twice', at('23:00'), midnight],
      ['Twice', at('23:00'), midnight],
    ],
    ['14:00 Overrunning 15:00', '15:00 On time 23:00', '23:00 Twice 00:00'],
  ],
])('the slots of a channel have no gaps: %s', (_, programmes, expected) => {
  const { channelDay } = toChannel({
    channelDay: programmes.map(([title, eventStartUtc, eventEndUtc]) => ({
      title,
      eventStartUtc,
      eventEndUtc,
    })),
  });
  const slots = fillSlots(channelDay, at('14:00'), midnight);
  const clock = (time: number) => dayjs(time).format('HH:mm');
  expect(
    slots.map(
      ({ start, end, programme }) => `${clock(start)} ${programme?.title ?? '–'} ${clock(end)}`,
    ),
  ).toEqual(expected);
});
