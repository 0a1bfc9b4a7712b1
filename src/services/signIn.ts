import type { SessionRecord } from '#/store/types';
import { apiConstants } from './endpoints';
import { hasErrorCode } from './errorCodes';
import { ServiceFailure } from './failures';
import { toSessionRecord } from './readers/session';
import {
  accepted,
  postRequestAuthenticated,
  postUserLogout,
  sendPostRequest,
  sendPostRequestWithDeviceDetails,
} from './requests';
import { encipherSecret } from './secrets';
import { viewerDetails } from './session';

/*
 * Functions that sign in resolve with a session record, but don't store it. The page does that with `keepSession`, so
 * that a viewer who has left the page before the answer arrives stays signed out.
 */

/** Phone numbers contain the country code: "+255712345678". */
export interface Identifier {
  email?: string;
  phone?: string;
  phoneNumber?: string;
}

interface CaptchaProof {
  captchaValidationToken?: string;
  captchaVersion?: string;
}

/** Rejects at the device limit, although the service reports success then. */
async function signIn(path: string, body: object, moreDetails?: object): Promise<SessionRecord> {
  const answer = await accepted(sendPostRequestWithDeviceDetails(path, body, moreDetails));
  if (hasErrorCode(answer, 'ERR_100_125')) throw new ServiceFailure({ envelope: answer });
  return toSessionRecord(answer);
}

/** Checks whether an account exists. `data.token` has to be sent together with the account's password. */
export const searchAccount = (body: Identifier & CaptchaProof) =>
  accepted(sendPostRequest<{ token?: string }>(apiConstants.SEARCH_ACCOUNT, body));

const enciphered = async <Body extends { password: string }>(body: Body) => ({
  ...body,
  password: await encipherSecret(body.password, 'other'),
});

export const fetchSignInWithPassword = async (
  body: Identifier & { password: string; token?: string | null },
) => signIn(apiConstants.SIGN_WITH_PASSWORD_UPDATED, await enciphered(body));

export const saveSignUpDataUpdated = async (
  body: Identifier & { name: string; dateOfBirth?: string; password: string },
) => signIn(apiConstants.SAVE_SIGN_UP_DATA_UPDATED, await enciphered(body), { sname: body.name });

export const socialLogin = (body: { socialLoginAccessToken: string; socialLoginType: string }) =>
  signIn(apiConstants.SOCIAL_LOGIN, body);

/** Sends a one-time code to the viewer. */
export const fetchSignInWithOTPUpdated = (
  body: Identifier & CaptchaProof & { flowType?: string },
) => accepted(sendPostRequest<{ otpRequestId?: string }>(apiConstants.SIGN_WITH_OTP_UPDATED, body));

interface OneTimeCode extends Identifier {
  otp: string;
  /** One of `FLOW_TYPE`. */
  flowType: string;
  otpRequestId?: string;
}

export const signInWithOtp = (body: OneTimeCode) => signIn(apiConstants.VALIDATE_OTP_UPDATED, body);

/** Checks a one-time code. `data.userToken` is the proof that is needed to set a new password or PIN. */
export const otpVerifyUpdated = (body: OneTimeCode) =>
  accepted(
    sendPostRequestWithDeviceDetails<{ userToken?: string }>(
      apiConstants.VALIDATE_OTP_UPDATED,
      body,
    ),
  );

/**
 * Checks a one-time code for a change of the signed-in account. With `flowType` "DELETE_ACCOUNT", this deletes the
 * account.
 */
export const otpVerifyUpdatedDeleteAccount = (body: OneTimeCode) =>
  accepted(
    postRequestAuthenticated<{ encryptedData?: string; otpRequestId?: string }>(
      apiConstants.VALIDATE_OTP_UPDATED,
      { ...body },
    ),
  );

export const forgotPassword = (body: Identifier & CaptchaProof) =>
  accepted(sendPostRequest(apiConstants.FORGOT_PASSWORD, body));

export const resetPassword = async (
  body: Identifier & { password: string; userResetToken: string; isExemptCurrentDevice: boolean },
) =>
  accepted(sendPostRequestWithDeviceDetails(apiConstants.RESET_PASSWORD, await enciphered(body)));

/** Ends the session at the service; `endSession` ends it on the device. */
export const fetchLogOut = () =>
  accepted(postUserLogout(apiConstants.LOGOUT_USER, viewerDetails()));
