/*
 * Tests the code sheet from the request to the proof, with real service calls against a demo
 * platform that runs as a local server. `beforeAll` signs a viewer in once, and the tests share
 * that session, the store and the platform. Each test renders its own sheet through `openSheet`,
 * types codes into the field and waits for the texts that the answers bring.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { FLOW_TYPE } from '#/constants/account';
import { envConfig } from '#/services/environment';
import { installInterceptors } from '#/services/interceptors';
import type { PinProof } from '#/services/pinProof';
import { setProfilePin } from '#/services/profiles';
import { changeSubscriber, keepSession } from '#/services/session';
import { fetchSignInWithOTPUpdated, signInWithOtp } from '#/services/signIn';
import { store } from '#/store';
import { setConfigInfo } from '#/store/auth';
import { createDemoPlatform } from '../../../demo/server';
import { Button } from '../buttons/Button';
import { CommonModal } from '../dialogs/CommonModal';
import { renderInApp } from '../renderInApp';
import { currentToast } from '../toasts/toast';
import { OtpModal, useOtpRequest } from './index';

const platform = createDemoPlatform();

// The order matters: the base URL has to be known before the first request, and a code has to be
// requested before `signInWithOtp` can use it. The session kept here gives `findOwnIdentifier` an
// account to look up.
beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
  store.dispatch(setConfigInfo([{ config: { otpTimer: 1 } }]));
  const email = 'viewer@example.com';
  await fetchSignInWithOTPUpdated({ email });
  keepSession(await signInWithOtp({ email, otp: '123456', flowType: FLOW_TYPE.SIGN_IN }));
});

afterAll(() => platform.close());

/**
 * Passes no `userName`, so the code goes to the contact that `findOwnIdentifier` returns.
 */
function FirstPin({ onOtpSuccess }: { onOtpSuccess: (proof: PinProof) => void }) {
  const { requestOtp, otpSheet } = useOtpRequest();
  return (
    <>
      <Button
        aria-label="Set PIN"
        onPress={() => requestOtp({ flowType: FLOW_TYPE.PIN_VALIDATION, onOtpSuccess })}
      />
      <OtpModal {...otpSheet} />
    </>
  );
}

/**
 * The first test relies on this affecting one request: its second attempt with the same code
 * succeeds.
 */
const failNext = (path: string) => platform.control({ fail: { path, with: 500 } });

async function openSheet() {
  const onOtpSuccess = jest.fn();
  renderInApp(
    <>
      <FirstPin onOtpSuccess={onOtpSuccess} />
      <CommonModal />
    </>,
  );
  // The sheet opens after the platform has answered the request, hence the wait for the field.
  fireEvent.press(screen.getByLabelText('Set PIN'));
  const code = await screen.findByLabelText('Enter OTP');
  return { onOtpSuccess, code };
}

test('a wrong code clears the field, and the right one gives a proof with which a PIN can be set', async () => {
  const { onOtpSuccess, code } = await openSheet();
  fireEvent.changeText(code, '111111');
  await screen.findByText('This code is not right. You have 4 tries left.');
  expect(code).toHaveProp('value', '');

  // `useOtpResend` shows its toast just before it hands over the new request id. A changed toast
  // therefore tells that the new code can be confirmed.
  const formerNotice = currentToast.get();
  fireEvent.press(await screen.findByText('Request OTP'));
  await waitFor(() => expect(currentToast.get()).not.toBe(formerNotice));
  // After a server error the code may still be right, so the field keeps it.
  await failNext('confirm-otp');
  fireEvent.changeText(code, '123456');
  await screen.findByText(/^Something went wrong/);
  expect(code).toHaveProp('value', '123456');
  // In this flow the button exists because the failure was not a refusal. Before that, the
  // complete code was sent without a press.
  fireEvent.press(screen.getByText('Verify'));
  await waitFor(() => expect(onOtpSuccess).toHaveBeenCalledTimes(1));
  expect(screen.queryByLabelText('Enter OTP')).toBeNull();

  const [proof] = onOtpSuccess.mock.calls[0];
  await expect(setProfilePin({ profileId: 501, pin: '2468', ...proof })).resolves.toBeDefined();
});

test('a code goes to the current address of the account, even if another device changed it', async () => {
  // Puts an outdated address into the store, which `findOwnIdentifier` has to replace with the
  // fetched one.
  changeSubscriber({ email: 'former@example.com' });
  await openSheet();
  expect(screen.getByText('viewer@example.com')).toBeOnTheScreen();
});

test('after too many wrong codes a message says how long to wait', async () => {
  const { code } = await openSheet();
  // Four wrong codes count down from 4 tries to one, and the fifth reaches the limit. Waiting for
  // each message keeps the next code from being typed during a check.
  for (const left of ['4 tries', '3 tries', '2 tries', 'one try']) {
    fireEvent.changeText(code, '111111');
    await screen.findByText(new RegExp(left));
  }
  fireEvent.changeText(code, '111111');
  await screen.findByText(/Please wait ten minutes/);
  expect(screen.queryByLabelText('Enter OTP')).toBeNull();
});
