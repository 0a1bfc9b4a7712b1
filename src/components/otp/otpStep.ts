import { cleverTapEvents, recordEvent } from '#/analytics';
import { FLOW_TYPE, USERNAME_TYPE } from '#/constants/account';
import { getContactInformation } from '#/services/account';
import { hasErrorCode } from '#/services/errorCodes';
import { isRefusal, ServiceFailure } from '#/services/failures';
import type { PinProof } from '#/services/pinProof';
import { encipherSecret } from '#/services/secrets';
import { changeSubscriber } from '#/services/session';
import { otpVerifyUpdated, otpVerifyUpdatedDeleteAccount } from '#/services/signIn';
import { fetchAllSubscribeDetails, verifySmartCardOtp } from '#/services/subscriptions';
import { store } from '#/store';
import { selectSubscriber } from '#/store/selectors';
import { type AccountIdentifier, identifierBody, isPhoneNumber } from '#/utils/identifier';
import { CommonModal } from '../dialogs/CommonModal';
import { applyCustomToast, failureToast } from '../toasts/toast';

/** Something that the viewer has to confirm with a one-time code, for example deleting the account. */
export interface OtpStep extends AccountIdentifier {
  flowType: 'SIGN_UP' | 'PIN_VALIDATION' | 'UPDATE_PROFILE' | 'DELETE_ACCOUNT' | 'SMART_CARD_ADD';
  /**
   * Number of a smart card that is being linked to the account. The one-time codes for smart cards come from a
   * separate service.
   */
  smartCard?: string;
  /** Requests that add or delete a profile or its PIN have to include `proof`. */
  onOtpSuccess: (proof: PinProof) => void;
  /** For analytics: called when the typed code was wrong or could not be checked. The sheet itself shows the reason. */
  onOtpFailed?: (failure: ServiceFailure) => void;
  onOtpResentSuccess?: () => void;
  /** For analytics. The last allowed code also counts as a failure, but `failure` is undefined then. */
  onOtpResentFailed?: (failure?: ServiceFailure) => void;
}

/**
 * Returns the e-mail address or phone number that the account signs in with. Codes that protect the account must go to
 * this contact, because anybody who holds the device can add another contact.
 */
export async function findOwnIdentifier(): Promise<AccountIdentifier | undefined> {
  // Fetches the account first, because its address or number may have been changed on another device.
  await getContactInformation().then(changeSubscriber, () => {});
  const { email, phoneNumber, primaryLoginType } = selectSubscriber(store.getState()) ?? {};
  const byNumber = phoneNumber && { userName: phoneNumber, userNameType: USERNAME_TYPE.phone };
  const byEmail = email && { userName: email, userNameType: USERNAME_TYPE.email };
  return (primaryLoginType === 'phoneNumber' && byNumber) || byEmail || byNumber || undefined;
}

export function recordGenerateOtp(
  { flowType, ...identifier }: AccountIdentifier & { flowType: string },
  isResendOtp: boolean,
) {
  recordEvent(cleverTapEvents.GENERATE_OTP, {
    fromScreen: flowType,
    isResendOtp,
    [isPhoneNumber(identifier) ? 'MobileNumber' : 'email']: identifier.userName,
  });
}

/** Whether the viewer has requested or mistyped too many codes, and has to wait. */
export const isOtpLimit = (failure: unknown) => hasErrorCode(failure, 'ERR_100_303', 'ERR_100_307');

/**
 * If the viewer has to wait, the message says how long. It appears in a dialog, because a toast would disappear too
 * soon.
 */
export function showOtpFailure(failure: unknown) {
  if (!isOtpLimit(failure)) return failureToast(failure);
  const { message, description } = failure as ServiceFailure;
  CommonModal.show({ title: message, description, confirmButtonText: 'close' });
}

/** Steps whose request to delete the account got no response. */
const unanswered = new WeakSet<OtpStep>();

/** The account may have been deleted although the response got lost. The next request then fails with status 401. */
async function isDeletedAllTheSame(step: OtpStep, failure: unknown) {
  const isSignedOut = (reason: unknown) =>
    reason instanceof ServiceFailure && reason.httpStatus === 401;
  if (isRefusal(failure)) return unanswered.has(step) && isSignedOut(failure);
  unanswered.add(step);
  return getContactInformation().then(() => false, isSignedOut);
}

/**
 * Checks whether the smart card was linked although the response got lost. Sending the code again would fail, because
 * each code is only valid once.
 */
const isLinked = (number?: string) =>
  fetchAllSubscribeDetails().then(
    (all) => all.some(({ smartCard }) => smartCard?.smartCard === number),
    () => false,
  );

export async function confirmOtp(code: string, step: OtpStep, requestId = ''): Promise<PinProof> {
  const { flowType } = step;
  if (flowType === FLOW_TYPE.SMART_CARD_ADD) {
    try {
      const { message } = await verifySmartCardOtp({ otp: code, token: requestId });
      applyCustomToast(message);
    } catch (failure) {
      if (!(await isLinked(step.smartCard))) throw failure;
    }
    return { token: '', requestId };
  }
  const isPin = flowType === FLOW_TYPE.PIN_VALIDATION;
  const isEnciphered = isPin || !isPhoneNumber(step);
  const otp = isEnciphered ? await encipherSecret(code, 'email') : code;

  if (flowType === FLOW_TYPE.UPDATE_PROFILE || flowType === FLOW_TYPE.DELETE_ACCOUNT) {
    const body = { otp, flowType, ...identifierBody(step, 'phoneNumber') };
    try {
      const { data } = await otpVerifyUpdatedDeleteAccount(body);
      return { token: data?.encryptedData ?? '', requestId: data?.otpRequestId ?? '' };
    } catch (failure) {
      const isDone =
        flowType === FLOW_TYPE.DELETE_ACCOUNT && (await isDeletedAllTheSame(step, failure));
      if (!isDone) throw failure;
      return { token: '', requestId: '' };
    }
  }

  const { data } = await otpVerifyUpdated({
    otp,
    flowType,
    ...identifierBody(step, isPin ? 'phone' : 'phoneNumber'),
    ...(isPin && { otpRequestId: requestId }),
  });
  return { token: data?.userToken ?? '', requestId };
}
