import { USERNAME_TYPE } from '#/constants/account';

/** What an account signs in with: "viewer@example.com" or a mobile number, "+255712345678". */
export interface AccountIdentifier {
  userName: string;
  /** One of `USERNAME_TYPE`. Without it `userName` is an e-mail address. */
  userNameType?: string;
}

export const isPhoneNumber = ({ userNameType }: AccountIdentifier) =>
  userNameType === USERNAME_TYPE.phone;

/** Some services call the field for a phone number `phone`, others `phoneNumber`. */
export const identifierBody = (
  identifier: AccountIdentifier,
  phoneKey: 'phone' | 'phoneNumber' = 'phone',
): { email?: string; phone?: string; phoneNumber?: string } => ({
  [isPhoneNumber(identifier) ? phoneKey : 'email']: identifier.userName,
});
