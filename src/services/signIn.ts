import type { SessionRecord } from '#/store/records';
import { apiConstants } from './endpoints';
import { hasErrorCode } from './errorCodes';
import { ServiceFailure } from './failures';
import { toSessionRecord } from './records/session';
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
 * Signing in resolves with a session record. It becomes the session with `keepSession`, which the
 * page calls: a viewer who has gone back before the answer came stays a guest.
 */

/** The account by one of its names. A number carries its country code: "+255712345678". */
export interface Identifier {
  email?: string;
  phone?: string;
  phoneNumber?: string;
}

interface CaptchaProof {
  captchaValidationToken?: string;
  captchaVersion?: string;
}

/** The service calls an account at its device limit a success, yet gives it no session. */
async function signIn(path: string, body: object, moreDetails?: object): Promise<SessionRecord> {
  const answer = await accepted(sendPostRequestWithDeviceDetails(path, body, moreDetails));
  if (hasErrorCode(answer, 'ERR_100_125')) throw new ServiceFailure({ envelope: answer });
  return toSessionRecord(answer);
}

/** Finds out whether an account exists; `data.token` then goes with its password. */
export const searchAccount = (body: Identifier & CaptchaProof) =>
  accepted(sendPostRequest<{ token?: string }>(apiConstants.SEARCH_ACCOUNT, body));

/** Passwords leave the device enciphered where the platform asks for it. */
const enciphered = async <Body extends { password: string }>(body: Body) => ({
  ...body,
  password: await encipherSecret(body.password, 'other'),
});

export const fetchSignInWithPassword = async (
  body: Identifier & { password: string; token?: string | null },
) => signIn(apiConstants.SIGN_WITH_PASSWORD_UPDATED, await enciphered(body));

/** Creates the account and signs it in. */
export const saveSignUpDataUpdated = async (
  body: Identifier & { name: string; dateOfBirth?: string; password: string },
) => signIn(apiConstants.SAVE_SIGN_UP_DATA_UPDATED, await enciphered(body), { sname: body.name });

export const socialLogin = (body: { socialLoginAccessToken: string; socialLoginType: string }) =>
  signIn(apiConstants.SOCIAL_LOGIN, body);

/** Sends a one-time code; the answer's message tells when it was the last one for now. */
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

/** Confirms a code; `data.userToken` then proves it for a new password or PIN. */
export const otpVerifyUpdated = (body: OneTimeCode) =>
  accepted(
    sendPostRequestWithDeviceDetails<{ userToken?: string }>(
      apiConstants.VALIDATE_OTP_UPDATED,
      body,
    ),
  );

/** Confirms a code for a change of the signed-in account. For "DELETE_ACCOUNT" this deletes it. */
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
