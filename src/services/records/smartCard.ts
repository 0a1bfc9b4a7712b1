import { record, text } from './reading';

/** A code for linking a smart card is on its way: to the one address that is named. */
interface SmartCardOtp {
  /** Goes back with the code. */
  token?: string;
  phoneNumber?: string;
  email?: string;
}

export const toSmartCardOtp = record<SmartCardOtp>({ token: text, phoneNumber: text, email: text });
