import { USERNAME_TYPE } from '#/constants/account';
import { envConfig } from '#/services/environment';
import type { AccountIdentifier } from '#/utils/identifier';
import { validateData } from '#/utils/validation';

const isMobileNumber = (typed: string) => /^\d{10}$/.test(typed);

/** An e-mail address or a mobile number. */
export const isIdentifier = (typed: string) =>
  isMobileNumber(typed) || validateData('email_only', typed);

/** The key of what is wrong with it, if anything is. */
export function complaintAbout(typed: string) {
  if (!typed || isIdentifier(typed)) return '';
  return validateData('checkNumber', typed) ? 'phoneNumberErrorMsg' : 'emailErrorMsg';
}

/** One field takes both: a number is one of this country, typed without its code. */
export async function toIdentifier(typed: string): Promise<AccountIdentifier> {
  if (!isMobileNumber(typed)) return { userName: typed, userNameType: USERNAME_TYPE.email };
  const { readPhoneNumber } = await import('#/components/fields/CountryCodeInput');
  const { homeCountry } = envConfig;
  return {
    userName: readPhoneNumber(typed, homeCountry, [homeCountry]) ?? typed,
    userNameType: USERNAME_TYPE.phone,
  };
}
