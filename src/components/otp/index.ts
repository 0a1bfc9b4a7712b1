/** Confirming a step with a one-time code. For pages that load lazily: the first load does without it. */
export { OtpSheet, type OtpSheetProps } from './OtpSheet';
export { isOtpLimit, recordGenerateOtp, showOtpFailure } from './otpStep';
export { type OtpRequest, useOtpRequest } from './useOtpRequest';
export { useOtpResend } from './useOtpResend';
