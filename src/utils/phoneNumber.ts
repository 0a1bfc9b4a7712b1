import { type CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js/mobile';
import { getMaskedMobileNumber } from './text';

/**
 * The number that was meant, as services take it: "0712 345 678", "00255 712 345 678" and "+255 (712) 345-678" are
 * all "+255712345678". Nothing if there is no such number, or only on a landline, which gets no codes. `country` is the
 * one of a number without its country code.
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
