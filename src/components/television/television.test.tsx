/*
 * Tests the television forms of the shared dialogs, the offline notice, the code timer, the toast
 * and the pictures. The setup pretends to be a television before anything is rendered, and
 * registers the television components. All tests use the same store, so those that change the
 * dictionary empty it again.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { Dimensions, Modal } from 'react-native';
import platformFlags from '#/platform/flags';
import { store } from '#/store';
import { setConfigInfo } from '#/store/auth';
import { setDictionary } from '#/store/miscellaneous';
import { AppUpgradeModal } from '../dialogs/AppUpgradeModal';
import { CommonModal } from '../dialogs/CommonModal';
import { NoInternet } from '../dialogs/NoInternet';
import { OtpTimer } from '../fields/OtpTimer';
import { renderInApp } from '../renderInApp';
import { televisionForms } from '../televisionForms';
import { ToastHost } from '../toasts/ToastHost';
import * as television from '.';

// Jest moves this call above the imports, so the modules already see a television when they load.
jest.mock('#/platform/deviceKind', () => ({ deviceKind: 'tv', systemName: 'android' }));

const { showLoggedInSuccessfullyToast, TvPlaceHolderImage } = television;

/**
 * `PixelRatio.get()` returns this `scale`, on which the picture sizes in the last test depend.
 */
const screenOfTelevision = { width: 960, height: 540, scale: 2, fontScale: 1 };
Dimensions.set({ window: screenOfTelevision, screen: screenOfTelevision });
// The shared components find their television versions here.
televisionForms.set(television);

// The retry and the countdown take seconds, which fake timers skip.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Returns a list, so a test also fails if two buttons ask for the first focus.
 */
const focusedFirst = () =>
  screen
    .getAllByRole('button')
    .filter(({ props }) => props.hasTVPreferredFocus)
    .map(({ props }) => props['aria-label'] ?? props.accessibilityLabel);

test.each([
  ['leaving the app', { focusesClose: true }, 'No'],
  ['signing out', {}, 'Yes'],
])(
  'a question before %s first has the focus on its safer or usual answer',
  (_case, options, first) => {
    const [onPressConfirm, onPressClose] = [jest.fn(), jest.fn()];
    const config = { title: 'Sure?', confirmButtonText: 'yes', closeButtonText: 'no', ...options };
    renderInApp(<CommonModal />);
    act(() => CommonModal.show({ ...config, onPressConfirm, onPressClose }));
    expect(screen.getByRole('heading')).toHaveTextContent('Sure?');
    expect(focusedFirst()).toEqual([first]);

    fireEvent.press(screen.getByLabelText('Yes'));
    // Counting both handlers after each press shows that a button calls only its own.
    expect([onPressConfirm, onPressClose].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
    fireEvent.press(screen.getByLabelText('No'));
    expect([onPressConfirm, onPressClose].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  },
);

test('the update button has the focus first, and a recommended update can be skipped', () => {
  const actionButtonOnPress = jest.fn();
  const config = { title: 'New', actionButtonText: 'Update', actionButtonOnPress };
  renderInApp(<AppUpgradeModal />);
  act(() => AppUpgradeModal.show(config));
  expect(focusedFirst()).toEqual(['Update']);
  fireEvent.press(screen.getByLabelText('Update'));
  expect(actionButtonOnPress).toHaveBeenCalledTimes(1);
  // Without `cancelButtonText`, "Update" is the only button.
  expect(screen.getAllByRole('button')).toHaveLength(1);

  act(() => AppUpgradeModal.show({ ...config, cancelButtonText: 'Later', popUpType: true }));
  fireEvent.press(screen.getByLabelText('Later'));
  expect(screen.queryByText('New')).toBeNull();
});

test('while its handler is running, the common dialog ignores presses and can’t be cancelled', async () => {
  // The promise settles only after the presses below, so they all happen while the dialog is busy.
  const onPressConfirm = jest.fn(async () => {});
  const onPressClose = jest.fn();
  const buttons = { onPressConfirm, closeButtonText: 'cancel', onPressClose };
  renderInApp(<CommonModal />);
  act(() => CommonModal.show({ title: 'logged_out', ...buttons }));
  expect(focusedFirst()).toEqual(['Close']);
  fireEvent.press(screen.getByLabelText('Close'));
  fireEvent.press(screen.getByLabelText('Close'));
  fireEvent.press(screen.getByLabelText('Cancel'));
  // This is what the back key triggers in a `Modal`.
  fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
  expect(onPressConfirm).toHaveBeenCalledTimes(1);
  expect(onPressClose).not.toHaveBeenCalled();
  // Lets the handler's promise settle inside `act`, so that the resulting state changes are
  // processed before the test ends.
  await act(async () => {});
});

// The back key counts as declining. It therefore does nothing if there is a confirm handler but no
// button to close.
test.each([
  ['a notice', true, {}],
  ['a question that can be cancelled', true, { onPressConfirm() {}, closeButtonText: 'cancel' }],
  ['a message that must be confirmed', false, { onPressConfirm() {} }],
])('the back key closes %s: %s', (_what, closes, config) => {
  renderInApp(<CommonModal />);
  act(() => CommonModal.show({ title: 'logged_out', ...config }));
  act(() => screen.UNSAFE_getByType(Modal).props.onRequestClose());
  expect(screen.UNSAFE_getByType(Modal).props.visible).toBe(!closes);
});

test('the offline notice offers a retry, and uses the texts of the server’s dictionary', () => {
  // With `false` the notice offers the retry; with `true`, at the end of this test, the button's
  // text is gone.
  const { rerender } = renderInApp(<NoInternet isVisible={false} />);
  expect(screen.getByRole('heading')).toHaveTextContent('Network Error!');
  expect(focusedFirst()).toEqual(['Try Again']);
  fireEvent.press(screen.getByLabelText('Try Again'));
  // The spinner has replaced the text. The button's label would still be found, so this looks for
  // the text.
  expect(screen.queryByText('Try Again')).toBeNull();
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.getByText('Try Again')).toBeOnTheScreen();

  // The notice is already on screen, so this also checks that it redraws when the dictionary
  // changes.
  act(() => void store.dispatch(setDictionary({ networkError: 'Hakuna mtandao' })));
  expect(screen.getByText('Hakuna mtandao')).toBeOnTheScreen();
  act(() => void store.dispatch(setDictionary({})));
  rerender(<NoInternet isVisible />);
  expect(screen.queryByText('Try Again')).toBeNull();
});

test('after a minute the viewer can request another code', () => {
  const resendOtp = jest.fn();
  renderInApp(<OtpTimer resendOtp={resendOtp} />);
  // Each second has its own `act`, so React can process one tick before the next.
  for (let second = 0; second < 60; second += 1) act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByText('Didn’t get OTP? Request OTP'));
  expect(resendOtp).toHaveBeenCalledTimes(1);
  // The press has started the countdown again.
  expect(screen.getByText('Request OTP · 01:00')).toBeOnTheScreen();
});

test('after pairing, a toast greets the viewer in their language', () => {
  store.dispatch(setDictionary({ paired_successfully: '{{device}} imeunganishwa' }));
  renderInApp(<ToastHost />);
  act(showLoggedInSuccessfullyToast);
  // The device's name replaces `{{device}}`. The pattern leaves it open and checks only the
  // translated rest.
  expect(screen.getByText(/ imeunganishwa$/)).toBeOnTheScreen();
  act(() => void store.dispatch(setDictionary({})));
});

test.each([
  ['Android TV', true, ',f_webp,q_auto,fl_lossy/'],
  ['Apple TV', false, ',q_80/'],
])('%s requests pictures at twice their layout size', (_device, isAndroidTv, separator) => {
  jest.replaceProperty(platformFlags, 'isAndroidTv', isAndroidTv as true);
  // The scale of 1.5 must have no effect here, as televisions use their pixel ratio of 2. The
  // height is 90 × 2 = 180, and the width 160.7 × 2 = 321.4 is cut to 321. `pixoralUrlParams`
  // appears only in the Apple TV address.
  const imageService = {
    imageServiceUrl: 'https://resize/',
    scale: 1.5,
    pixoralUrlParams: ',q_80/',
  };
  store.dispatch(setConfigInfo([{ imageService }]));
  renderInApp(
    <TvPlaceHolderImage source={{ uri: 'https://a/b.jpg' }} style={{ width: 160.7, height: 90 }} />,
  );
  const picture = screen.UNSAFE_getAllByType(Image).at(-1);
  expect(picture?.props.source).toBe(`https://resize/h_180,w_321${separator}https://a/b.jpg`);
});
