import { USERNAME_TYPE } from '#/constants/account';

/** The name that an account goes by: "viewer@example.com", or a mobile number, "+255712345678". */
export interface AccountIdentifier {
  userName: string;
  /** One of `USERNAME_TYPE`; without it `userName` is an address. */
  userNameType?: string;
}

export const isPhoneNumber = ({ userNameType }: AccountIdentifier) =>
  userNameType === USERNAME_TYPE.phone;

/** The field of a request that names the account; a few calls know numbers by another key. */
export const identifierBody = (
  identifier: AccountIdentifier,
  phoneKey: 'phone' | 'phoneNumber' = 'phone',
): { email?: string; phone?: string; phoneNumber?: string } => ({
  [isPhoneNumber(identifier) ? phoneKey : 'email']: identifier.userName,
});
