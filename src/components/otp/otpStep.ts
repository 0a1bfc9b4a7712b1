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

/** A step that the viewer has to confirm with a one-time code. */
export interface OtpStep extends AccountIdentifier {
  flowType: 'SIGN_UP' | 'PIN_VALIDATION' | 'UPDATE_PROFILE' | 'DELETE_ACCOUNT' | 'SMART_CARD_ADD';
  /**
   * Number of a smart card that is being linked to the account. A separate service sends and confirms the codes for
   * it.
   */
  smartCard?: string;
  /** Called once the sheet is closed. The request for the step itself has to include the `proof`. */
  onOtpSuccess: (proof: PinProof) => void;
  /** Called when a code was not confirmed. The sheet already shows the reason; this is for analytics, for example. */
  onOtpFailed?: (failure: ServiceFailure) => void;
  onOtpResentSuccess?: () => void;
  /** Called without a failure when a code was sent that is the last one for now. */
  onOtpResentFailed?: (failure?: ServiceFailure) => void;
}

/**
 * Returns where to send one-time codes for the signed-in account: to the address or number that it signs in with.
 * Anybody who holds the device can add the other one to the account. A code sent there would let them into profiles
 * that are locked with a PIN.
 */
export async function findOwnIdentifier(): Promise<AccountIdentifier | undefined> {
  // The address may have been changed on another device.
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

/** Whether the account has used up its codes or its attempts for now. */
export const isOtpLimit = (failure: unknown) => hasErrorCode(failure, 'ERR_100_303', 'ERR_100_307');

/**
 * Shows why no code was sent or accepted. When a limit is reached, the message says how long the viewer has to wait,
 * so it is a dialog, which stays open, and not a toast.
 */
export function showOtpFailure(failure: unknown) {
  if (!isOtpLimit(failure)) return failureToast(failure);
  const { message, description } = failure as ServiceFailure;
  CommonModal.show({ title: message, description, confirmButtonText: 'close' });
}

/** Steps that asked to delete the account and got no answer. */
const unanswered = new WeakSet<OtpStep>();

/** The account may have been deleted although the answer got lost. A 401 afterwards shows that it was. */
async function isDeletedAllTheSame(step: OtpStep, failure: unknown) {
  const isSignedOut = (reason: unknown) =>
    reason instanceof ServiceFailure && reason.httpStatus === 401;
  if (isRefusal(failure)) return unanswered.has(step) && isSignedOut(failure);
  unanswered.add(step);
  return getContactInformation().then(() => false, isSignedOut);
}

/**
 * The card may have been linked although the answer got lost. Sending the code again would fail, because it is only
 * valid once.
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
