import { record, text } from './reading';

/**
 * The service has sent a one-time code for linking a smart card, either to this phone number or to this e-mail address.
 */
interface SmartCardOtp {
  /** Has to be sent back together with the code. */
  token?: string;
  phoneNumber?: string;
  email?: string;
}

export const toSmartCardOtp = record<SmartCardOtp>({ token: text, phoneNumber: text, email: text });
