import { record, text } from './reading';

/** The service has sent the one-time code either to `phoneNumber` or to `email`. */
interface SmartCardOtp {
  /** Has to be sent back together with the code. */
  token?: string;
  phoneNumber?: string;
  email?: string;
}

export const toSmartCardOtp = record<SmartCardOtp>({ token: text, phoneNumber: text, email: text });
