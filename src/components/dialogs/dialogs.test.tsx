/*
 * Checks the dialogs and toasts as the viewer meets them: the tests render a component, open it,
 * press its buttons and look for the texts on the screen. Dialogs with a `show` method have to be
 * rendered first and are then opened from outside React, which is why those calls are wrapped in
 * `act`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ServiceFailure } from '#/services/failures';
import { renderInApp } from '../renderInApp';
import { ToastHost } from '../toasts/ToastHost';
import { applyCustomToast, failureToast } from '../toasts/toast';
import { AppUpgradeModal } from './AppUpgradeModal';
import { CommonModal } from './CommonModal';
import { CustomModal } from './CustomModal';

// The fake clock has to be in place before a test renders, so that the timers of toasts and
// animations start on it.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the common dialog translates keys and closes with its button', () => {
  renderInApp(<CommonModal />);
  // The title is no translation key and appears unchanged, while the key `cancel` appears as
  // "Cancel".
  act(() => CommonModal.show({ title: 'No entry has this name', closeButtonText: 'cancel' }));
  expect(screen.getByText('No entry has this name')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Cancel'));
  expect(screen.queryByText('Close')).toBeNull();
});

test('the common dialog stays open after a confirmation until the handler closes it', () => {
  const onPressConfirm = jest.fn();
  renderInApp(<CommonModal />);
  act(() => CommonModal.show({ title: 'signOut', confirmButtonText: 'yes', onPressConfirm }));
  fireEvent.press(screen.getByText('Yes'));
  expect(onPressConfirm).toHaveBeenCalledTimes(1);
  // Confirming only runs the handler. The handler has to call `hide` itself, as `askBefore` does.
  expect(screen.getByText('Yes')).toBeOnTheScreen();
  act(CommonModal.hide);
  expect(screen.queryByText('Yes')).toBeNull();
});

test('the common dialog ignores presses while its handler is running', async () => {
  // The handler replaces this function with its promise's `resolve`, so the test decides when the
  // handler ends.
  let finish = () => {};
  const onPressConfirm = jest.fn(
    () =>
      new Promise<void>((resolve) => {
        finish = resolve;
      }),
  );
  renderInApp(<CommonModal />);
  act(() => CommonModal.show({ confirmButtonText: 'yes', closeButtonText: 'no', onPressConfirm }));
  fireEvent.press(screen.getByLabelText('Yes'));
  fireEvent.press(screen.getByLabelText('Yes'));
  // The handler is still pending here, so neither the second "Yes" nor this "No" may have an
  // effect.
  fireEvent.press(screen.getByLabelText('No'));
  expect(onPressConfirm).toHaveBeenCalledTimes(1);
  await act(async () => finish());
  // `getByLabelText` throws if nothing matches, so this line also proves that the earlier "No"
  // left the dialog open.
  fireEvent.press(screen.getByLabelText('No'));
  expect(screen.queryByLabelText('Yes')).toBeNull();
});

// The last value is the number of "Update" texts left after the press: 1 if the notice stays, 0 if
// it closes.
test.each([
  ['forced', false, 1],
  ['recommended', true, 0],
])('"Update" closes only the notice of a recommended update: %s', (_kind, popUpType, open) => {
  const actionButtonOnPress = jest.fn();
  renderInApp(<AppUpgradeModal />);
  const texts = { actionButtonText: 'Update', cancelButtonText: 'Skip' };
  act(() => AppUpgradeModal.show({ ...texts, actionButtonOnPress, popUpType }));
  expect(screen.getAllByRole('button')[0]).toHaveTextContent('Update');
  fireEvent.press(screen.getByText('Update'));
  expect(actionButtonOnPress).toHaveBeenCalledTimes(1);
  expect(screen.queryAllByText('Update')).toHaveLength(open);
});

test("VoiceOver's gesture for going back closes a sheet", () => {
  const onClose = jest.fn();
  renderInApp(
    <CustomModal showModal onBackPressed={onClose}>
      <Text>Enter your mobile number</Text>
    </CustomModal>,
  );
  // `fireEvent` climbs from the text to the nearest ancestor that handles the event, here the
  // `KeyboardAvoidingView` of `CustomModal`.
  fireEvent(screen.getByText('Enter your mobile number'), 'accessibilityEscape');
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a toast shows once, also over a dialog, until a newer one replaces it or its time is up', () => {
  renderInApp(
    <>
      <ToastHost />
      <CommonModal />
    </>,
  );
  act(() => CommonModal.show());
  act(() => applyCustomToast('Saved'));
  const envelope = { httpStatus: 401, message: 'Expired', data: null, isSessionOver: true };
  // No toast at the end of a session, because a dialog already announces it.
  act(() => failureToast(new ServiceFailure({ envelope })));
  // Two toast hosts are mounted now, one on the page and one in the dialog, but only one may show
  // the toast.
  expect(screen.getAllByText('Saved')).toHaveLength(1);
  act(() => failureToast(new TypeError('x is not a function')));
  expect(screen.queryByText('Saved')).toBeNull();
  act(() => jest.advanceTimersByTime(2000));
  // The toast moves to the page's host without starting again: it is still there after 2000 ms and
  // gone after 3000 ms.
  act(CommonModal.hide);
  expect(screen.getAllByText('Something went wrong, please try again')).toHaveLength(1);
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Something went wrong, please try again')).toBeNull();
});
