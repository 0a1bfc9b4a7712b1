import { USERNAME_TYPE } from '#/constants/account';
import { envConfig } from '#/services/environment';
import type { AccountIdentifier } from '#/utils/identifier';
import { validateData } from '#/utils/validation';

const isMobileNumber = (typed: string) => /^\d{10}$/.test(typed);

export const isIdentifier = (typed: string) =>
  isMobileNumber(typed) || validateData('email_only', typed);

/** Returns the text key of the error, or an empty text if there is no error. */
export function complaintAbout(typed: string) {
  if (!typed || isIdentifier(typed)) return '';
  return validateData('checkNumber', typed) ? 'phoneNumberErrorMsg' : 'emailErrorMsg';
}

/** Adds the country code of `homeCountry` to mobile numbers, which viewers type without it. */
export async function toIdentifier(typed: string): Promise<AccountIdentifier> {
  if (!isMobileNumber(typed)) return { userName: typed, userNameType: USERNAME_TYPE.email };
  const { readPhoneNumber } = await import('#/components/fields/CountryCodeInput');
  const { homeCountry } = envConfig;
  return {
    userName: readPhoneNumber(typed, homeCountry, [homeCountry]) ?? typed,
    userNameType: USERNAME_TYPE.phone,
  };
}
