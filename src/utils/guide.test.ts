import dayjs from 'dayjs';
import { addFillerDataEPG, addFillerDataEPGMobile } from './guide';

const now = dayjs('2026-12-03T14:25:00');
const at = (time: string, day = '2026-12-03') => dayjs(`${day}T${time}`).valueOf();
const programme = (title: string, start: number, end: number) => ({
  title,
  eventStartUtc: start,
  eventEndUtc: end,
});

beforeEach(() => {
  jest.useFakeTimers({ now: now.toDate() });
});
afterEach(() => {
  jest.useRealTimers();
});

/** Title (or nothing for a filler), start and end of a channel's programmes. */
const rows = (channels: ReturnType<typeof addFillerDataEPG>) =>
  channels?.[0]?.channelDay.map((event) => [
    event.isFiller || event.isFillerData ? '' : event.title,
    dayjs(event.eventStartUtc).format('HH:mm:ss'),
    dayjs(event.eventEndUtc).format('HH:mm:ss'),
  ]);

test('today begins with the current hour, without gaps', () => {
  const channelDay = [
    programme('Late', at('23:00:00'), at('01:00:00', '2026-12-04')),
    programme('Over', at('12:00:00'), at('13:00:00')),
    programme('On air', at('13:30:00'), at('15:00:00')),
    programme('Next', at('16:00:00'), at('17:00:00')),
  ];
  expect(rows(addFillerDataEPGMobile([{ channelDay }], now.valueOf()))).toEqual([
    ['On air', '14:00:00', '15:00:00'],
    ['', '15:00:00', '16:00:00'],
    ['Next', '16:00:00', '17:00:00'],
    ['', '17:00:00', '23:00:00'],
    ['Late', '23:00:00', '23:59:59'],
  ]);
});

test('other days, and the whole guide, begin at midnight', () => {
  const tomorrow = at('09:00:00', '2026-12-04');
  const wholeDay = [['', '00:00:00', '23:59:59']];
  expect(rows(addFillerDataEPGMobile([{}], tomorrow))).toEqual(wholeDay);
  expect(rows(addFillerDataEPG([{}], now.valueOf()))).toEqual(wholeDay);
});

test('programmes that overlap leave no filler between them', () => {
  const channelDay = [
    programme('Long', at('14:00:00'), at('20:00:00')),
    programme('Short', at('15:00:00'), at('16:00:00')),
  ];
  const titles = rows(addFillerDataEPGMobile([{ channelDay }], now.valueOf()))?.map(
    ([title]) => title,
  );
  expect(titles).toEqual(['Long', 'Short', '']);
});

test('without channels or a day there is no guide', () => {
  expect(addFillerDataEPGMobile([], now.valueOf())).toBeUndefined();
  expect(addFillerDataEPGMobile([{}], undefined)).toBeUndefined();
});
