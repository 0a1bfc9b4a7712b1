/*
 * Checks `OtpTimer` through the text on screen, with fake timers in place of real waiting. The
 * tests rely on the default wait of 60 seconds.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '../renderInApp';
import { OtpTimer } from './OtpTimer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Each second gets its own `act`, so React renders the result of one tick before the next one
 * runs.
 */
function wait(seconds: number) {
  for (let second = 0; second < seconds; second += 1) act(() => jest.advanceTimersByTime(1000));
}

test('counts down a minute, then offers a new code and calls `hasTimerEnded`', () => {
  const hasTimerEnded = jest.fn();
  renderInApp(<OtpTimer hasTimerEnded={hasTimerEnded} />);
  expect(screen.getByText('Request OTP · 01:00')).toBeOnTheScreen();
  wait(1);
  expect(screen.getByText('Request OTP · 00:59')).toBeOnTheScreen();
  wait(58);
  expect(screen.getByText('Request OTP · 00:01')).toBeOnTheScreen();
  wait(1);
  expect(screen.getByText('Request OTP')).toBeOnTheScreen();
  expect(hasTimerEnded).not.toHaveBeenCalled();
  // The callback is due one second after 0. Waiting for ten shows that it isn't repeated.
  wait(10);
  expect(hasTimerEnded.mock.calls).toEqual([[true]]);
});

test('the countdown goes on while the app is in the background', () => {
  renderInApp(<OtpTimer />);
  wait(5);
  // Moves the clock without firing timers, as if the app had been suspended: 60 - 5 - 30 - 1
  // leaves 24.
  jest.setSystemTime(Date.now() + 30_000);
  wait(1);
  expect(screen.getByText('Request OTP · 00:24')).toBeOnTheScreen();
});

test('lets the viewer ask again at once when no code could be sent', async () => {
  renderInApp(<OtpTimer resendOtp={async () => false} />);
  wait(60);
  fireEvent.press(screen.getByText('Request OTP'));
  expect(await screen.findByText('Request OTP')).toBeOnTheScreen();
});

test('restarts after a request and when `resetTimer` changes', () => {
  const resendOtp = jest.fn();
  const { rerender } = renderInApp(<OtpTimer resendOtp={resendOtp} resetTimer={1} />);
  // 60 seconds of countdown and 30 more with the button on screen.
  wait(90);
  fireEvent.press(screen.getByText('Request OTP'));
  expect(resendOtp).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Request OTP · 01:00')).toBeOnTheScreen();
  wait(20);
  rerender(<OtpTimer resendOtp={resendOtp} resetTimer={2} />);
  expect(screen.getByText('Request OTP · 01:00')).toBeOnTheScreen();
  wait(70);
  // `resetTimer` stays 2, so nothing restarts and `timerEnded` keeps 00:00 in place of the button.
  rerender(<OtpTimer resetTimer={2} timerEnded />);
  expect(screen.getByText('Request OTP · 00:00')).toBeOnTheScreen();
});
