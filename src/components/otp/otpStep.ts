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

/** What a one-time code is to confirm, and what follows. */
export interface OtpStep extends AccountIdentifier {
  flowType: 'SIGN_UP' | 'PIN_VALIDATION' | 'UPDATE_PROFILE' | 'DELETE_ACCOUNT' | 'SMART_CARD_ADD';
  /** The card that joins the account: its own service sends and confirms the code. */
  smartCard?: string;
  /** Runs with the proof that the service asks for in the step itself; the sheet is closed by then. */
  onOtpSuccess: (proof: PinProof) => void;
  /** The code was not confirmed. The sheet tells the viewer; this is for what else has to know. */
  onOtpFailed?: (failure: ServiceFailure) => void;
  onOtpResentSuccess?: () => void;
  /** Without a failure: the code was sent, and it was the last one for now. */
  onOtpResentFailed?: (failure?: ServiceFailure) => void;
}

/**
 * Where codes for the signed-in account go: to what it signs in with, which stays its owner's. Anybody who holds the
 * device can add the other one, and would get into locked profiles by it.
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

/** The account has used up its codes, or its tries, for now. */
export const isOtpLimit = (failure: unknown) => hasErrorCode(failure, 'ERR_100_303', 'ERR_100_307');

/** Tells why no code came, or why none counts any more. How long a limit lasts has to be read, so that stays until it is closed. */
export function showOtpFailure(failure: unknown) {
  if (!isOtpLimit(failure)) return failureToast(failure);
  const { message, description } = failure as ServiceFailure;
  CommonModal.show({ title: message, description, confirmButtonText: 'close' });
}

/** Deletions that were sent and never answered. */
const unanswered = new WeakSet<OtpStep>();

/** An answer can get lost after the account is gone. Then nobody is signed in to it any more. */
async function isDeletedAllTheSame(step: OtpStep, failure: unknown) {
  const isSignedOut = (reason: unknown) =>
    reason instanceof ServiceFailure && reason.httpStatus === 401;
  if (isRefusal(failure)) return unanswered.has(step) && isSignedOut(failure);
  unanswered.add(step);
  return getContactInformation().then(() => false, isSignedOut);
}

/** An answer can get lost after the card is linked, and its code counts only once. */
const isLinked = (number?: string) =>
  fetchAllSubscribeDetails().then(
    (all) => all.some(({ smartCard }) => smartCard?.smartCard === number),
    () => false,
  );

/** Confirms a typed code with the service. */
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
