import { hasErrorCode } from '#/services/errorCodes';
import { ServiceFailure } from '#/services/failures';
import { toSubscriber } from '#/services/readers/session';
import { accepted, sendPostRequest, sendPostRequestWithDeviceDetails } from '#/services/requests';
import type { SessionRecord } from '#/store/types';
import { type AccountIdentifier, identifierBody } from '#/utils/identifier';

/* Requests one-time codes and checks them, for the sign-in pages of earlier releases. */

/** What a one-time code is for. */
export type OnboardFlow = 'SIGN_IN' | 'SIGN_UP' | 'FORGOT_PASSWORD';

const pathOf = (call: string) => `subscriber-gateway/subscriber-otp-auth/${call}`;

const requests: Record<OnboardFlow, string> = {
  SIGN_IN: 'signInWithOtp',
  SIGN_UP: 'signUpWithOTP',
  FORGOT_PASSWORD: 'forgotPasswordOtp',
};

/** These requests take phone numbers without the plus sign. */
function recipientOf(identifier: AccountIdentifier) {
  const { email, phoneNumber } = identifierBody(identifier, 'phoneNumber');
  return email ? { email } : { phoneNumber: phoneNumber?.replace('+', '') };
}

export const requestCode = (flowType: OnboardFlow, identifier: AccountIdentifier) =>
  accepted(
    sendPostRequest(pathOf(requests[flowType]), {
      ...(flowType === 'SIGN_UP' && { locale: 'EN' }),
      ...recipientOf(identifier),
    }),
  );

/** As in earlier releases, the request from a television also contains the digits typed so far. */
export const resendOtp = (identifier: AccountIdentifier, typed?: string) =>
  accepted(sendPostRequest(pathOf('resendOtp'), { ...recipientOf(identifier), otp: typed }));

interface Confirmation {
  subscriber?: unknown;
  jwtResponseToken?: string;
  refreshToken?: string;
  deviceList?: unknown;
}

export async function otpVerify(
  otp: string,
  flowType: OnboardFlow,
  identifier: AccountIdentifier,
): Promise<SessionRecord> {
  const answer = await accepted(
    sendPostRequestWithDeviceDetails<Confirmation>(pathOf('validateOtp'), {
      otp,
      ...recipientOf(identifier),
      ...(flowType === 'FORGOT_PASSWORD' && { isGenerateToken: true }),
    }),
  );
  const { subscriber, jwtResponseToken, refreshToken, deviceList } = answer.data ?? {};
  // An account at its device limit gets a token, too, but no session: the token only allows removing a device.
  if (!jwtResponseToken || hasErrorCode(answer, 'ERR_100_125')) {
    const data = { accessToken: jwtResponseToken, deviceList };
    throw new ServiceFailure({ envelope: { ...answer, data } });
  }
  return {
    subscriber: toSubscriber(subscriber),
    tokenDetails: { accessToken: jwtResponseToken, refreshToken },
  };
}

/** Sets the password of an account whose code was confirmed. `token` is the access token from `otpVerify`. */
export const setPassword = (password: string, identifier: AccountIdentifier, token: string) =>
  accepted(
    sendPostRequest(
      pathOf('setPassword'),
      { password, ...recipientOf(identifier) },
      { headers: { authorization: `Bearer ${token}` } },
    ),
  );
