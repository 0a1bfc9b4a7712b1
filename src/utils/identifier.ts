import { USERNAME_TYPE } from '#/constants/account';

/** The name that an account goes by: an e-mail address, or a mobile number. */
export interface AccountIdentifier {
  userName: string;
  /** One of `USERNAME_TYPE`; without it `userName` is an address. */
  userNameType?: string;
  /** Dial code with its plus sign, for a number that was typed without it. */
  countryCode?: string;
}

export const isPhoneNumber = ({ userNameType }: AccountIdentifier) =>
  userNameType === USERNAME_TYPE.phone;

/** As it is written out: "viewer@example.com", "+255712345678". */
export const fullIdentifier = (identifier: AccountIdentifier) =>
  isPhoneNumber(identifier)
    ? `${identifier.countryCode ?? ''}${identifier.userName}`
    : identifier.userName;

/** The field of a request that names the account; a few calls know numbers by another key. */
export const identifierBody = (
  identifier: AccountIdentifier,
  phoneKey: 'phone' | 'phoneNumber' = 'phone',
): { email?: string; phone?: string; phoneNumber?: string } => ({
  [isPhoneNumber(identifier) ? phoneKey : 'email']: fullIdentifier(identifier),
});

/** Numbers are typed as they follow the dial code: without it, and in Tanzania without the leading 0. */
export const repeatsDialCode = (number: string, countryCode: string) =>
  (countryCode.replace('+', '') === '255' && number.startsWith('0')) ||
  number.startsWith(countryCode.replace('+', ''));
