import type { LinkedProvider } from '#/store/records';
import { flag, record, text } from './reading';
import { linkedProviders } from './session';

/** What the account knows of its owner. */
export interface ContactInformation {
  name?: string;
  email?: string;
  phoneNumber?: string;
  /** "2001-12-09" */
  dateOfBirth?: string;
  /** "phoneNumber" or "email". */
  primaryLoginType?: string;
  isPasswordExists?: boolean;
  /** Of the profile that the question named. */
  isProfilePinExists?: boolean;
  socialLoginTypes?: LinkedProvider[];
}

export const toContactInformation = record<ContactInformation>({
  name: text,
  email: text,
  phoneNumber: text,
  dateOfBirth: text,
  primaryLoginType: text,
  isPasswordExists: flag,
  isProfilePinExists: flag,
  socialLoginTypes: linkedProviders,
});
