/*
 * Checks with fake timers that dialogs on iOS take turns.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useDialogTurn } from './dialogTurn';

jest.mock('./flags', () => ({ isIOS: true }));

test('on iPhones a dialog waits until the previous one has disappeared', () => {
  jest.useFakeTimers();
  const open = () => renderHook(useDialogTurn, { initialProps: true });
  const sheet = open();
  const question = open();
  const notice = open();
  const shown = () => [sheet, question, notice].map(({ result }) => result.current);
  expect(shown()).toEqual([true, false, false]);

  // Closing frees the turn only after the 500 ms of `FADE_OUT`, so until then no dialog is shown.
  sheet.rerender(false);
  expect(shown()).toEqual([false, false, false]);
  act(() => jest.advanceTimersByTime(500));
  expect(shown()).toEqual([false, true, false]);

  // Unmounting an open dialog passes the turn on too, through the effect's cleanup.
  question.unmount();
  act(() => jest.advanceTimersByTime(500));
  expect(notice.result.current).toBe(true);
});
