/*
 * Tests the guide's date helpers, its colour helper and its action button. The clock is held at
 * 12:20 on 31 January 2027, so the current hour begins at `noon`. That is noon in the device's
 * time zone, which the date helpers use as well.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '#/components/renderInApp';
import { ACTION_BUTTON_TYPE, ActionButton } from './ActionButton';
import * as dates from './dates';
import { getColorWithTransparency } from './looks';

const MINUTE = 60_000;
const noon = new Date(2027, 0, 31, 12).getTime();

beforeEach(() => jest.useFakeTimers({ now: noon + 20 * MINUTE, doNotFake: ['setImmediate'] }));
afterEach(() => jest.useRealTimers());

test('the guide fills gaps of more than ten minutes, and starts at the current hour', () => {
  // Takes minutes before or after noon.
  const programme = (from: number, to: number) => ({
    eventStartUtc: noon + from * MINUTE,
    eventEndUtc: noon + to * MINUTE,
  });
  const programmes = [programme(-30, 30), programme(40, 60), programme(71, 90)];
  // The first programme began at 11:30 and is cut to 12:00. The gap from 30 to 40 is exactly ten
  // minutes and stays empty; the one from 60 to 71 is longer and gets a filler.
  expect(dates.addFillerData(programmes, dates.generateFillerData)).toEqual([
    programme(0, 30),
    programme(40, 60),
    { ...programme(60, 71), eventId: 'filler', isFiller: true },
    programme(71, 90),
  ]);
  // The cut is made in a copy, so the caller's programme keeps its real start.
  expect(programmes[0]).toEqual(programme(-30, 30));
});

test('parses dates, adds days, lists days and hours, and measures durations', () => {
  expect(dates.getEpochFromDate('31-01-2027')).toBe(noon - 12 * 60 * MINUTE);
  expect(dates.formatDate_DDMMYYYY(dates.addDateDays(noon, 1))).toBe('01-02-2027');
  // Both ends count: 31 January, 1 February and 2 February.
  expect(dates.getEachDayOfInterval(noon, dates.addDateDays(noon, 2))).toHaveLength(3);
  // 12:01 to 13:01 touches two hours, those beginning at 12:00 and 13:00.
  expect(dates.getEachHourOfInterval(noon + MINUTE, noon + 61 * MINUTE)).toHaveLength(2);
  // Ninety seconds are cut to one whole minute, not rounded up to two.
  expect(dates.timeDiffInMinute(noon + 90_000, noon)).toBe(1);
  // One year leads to 31 January 2028 and one day to 1 February, which leaves one hour and five
  // seconds.
  expect(dates.duration(noon, new Date(2028, 1, 1, 13, 0, 5))).toEqual({
    years: 1,
    months: 0,
    days: 1,
    hours: 1,
    minutes: 0,
    seconds: 5,
  });
});

test('the opacity of a colour is written as two hexadecimal digits', () => {
  expect(getColorWithTransparency('#FFFFFF', 0.02)).toBe('#FFFFFF05');
  expect(getColorWithTransparency('#FFFFFF', 0.5)).toBe('#FFFFFF80');
});

test.each([
  [ACTION_BUTTON_TYPE.PURCHASE, 'Subscribe'],
  [ACTION_BUTTON_TYPE.UPCOMING, 'Set Reminder'],
  ['', 'Watch Now'],
])('the button for the action "%s" is called "%s"', (type, title) => {
  const onPress = jest.fn();
  renderInApp(<ActionButton type={type} onPress={onPress} />);
  fireEvent.press(screen.getByText(title));
  expect(onPress).toHaveBeenCalledWith(type);
});
