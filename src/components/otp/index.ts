/**
 * Confirms a step with a one-time code. `#/components` doesn't export these, to keep them out of the app's first
 * load.
 */
export { OtpModal, type OtpModalProps } from './OtpModal';
export { isOtpLimit, recordGenerateOtp, showOtpFailure } from './otpStep';
export { type OtpRequest, useOtpRequest } from './useOtpRequest';
export { useOtpResend } from './useOtpResend';
