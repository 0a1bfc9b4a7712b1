import {
  type CountryCode,
  isSupportedCountry,
  parsePhoneNumberFromString,
} from 'libphonenumber-js/mobile';
import { getMaskedMobileNumber } from './text';

/** Leaves out codes that are no countries. Without any country, nobody could type a phone number. */
export function phoneCountriesIn(codes: string[] = [], usual: string[]) {
  const known = codes.filter((code) => isSupportedCountry(code));
  return known.length > 0 ? known : usual;
}

/**
 * Returns a typed mobile number in international form, "+255712345678". Returns undefined for invalid numbers and for
 * numbers from outside `countries`. `country` is used for a number without a country code.
 */
export function readPhoneNumber(typed: string, country: string, countries: string[]) {
  const international = typed.replace(/^\D*00(?=[1-9])/, '+');
  const number = parsePhoneNumberFromString(international, country as CountryCode);
  const isTaken = !!number?.country && countries.includes(number.country);
  return isTaken && number.isValid() ? number.number : undefined;
}

/** "+255712345678" as "+255 ** **** 5678" */
export function maskPhoneNumber(number: string) {
  const code = parsePhoneNumberFromString(number)?.countryCallingCode;
  return `${code ? `+${code} ` : ''}${getMaskedMobileNumber(number)}`;
}
