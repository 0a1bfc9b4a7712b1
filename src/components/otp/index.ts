/** Confirming a step with a one-time code. For pages that load lazily: the first load does without it. */
export { OtpModal, type OtpModalProps } from './OtpModal';
export { isOtpLimit, recordGenerateOtp, showOtpFailure } from './otpStep';
export { type OtpRequest, useOtpRequest } from './useOtpRequest';
export { useOtpResend } from './useOtpResend';
