import type { LinkedProvider } from '#/store/types';
import { flag, record, text } from './reading';
import { linkedProviders } from './session';

export interface ContactInformation {
  name?: string;
  email?: string;
  phoneNumber?: string;
  /** For example "2001-12-09". */
  dateOfBirth?: string;
  /** "phoneNumber" or "email". */
  primaryLoginType?: string;
  isPasswordExists?: boolean;
  /** About the profile whose `profileId` was sent with the request. */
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
