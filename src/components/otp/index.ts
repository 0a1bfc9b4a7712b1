/** Not exported by `#/components`, to keep this code out of the app's first load. */
export { OtpModal, type OtpModalProps } from './OtpModal';
export { isOtpLimit, recordGenerateOtp, showOtpFailure } from './otpStep';
export { type OtpRequest, useOtpRequest } from './useOtpRequest';
export { useOtpResend } from './useOtpResend';
