import { type CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js/min';

/**
 * The number that was meant, as services take it: "0712 345 678", "255712345678" and "+255 (712) 345-678" are all
 * "+255712345678". Nothing if there is no such number. `country` is the one of a number without its country code.
 */
export function readPhoneNumber(typed: string, country: string, countries: string[]) {
  const number = parsePhoneNumberFromString(typed, country as CountryCode);
  const isTaken = !!number?.country && countries.includes(number.country);
  return isTaken && number.isValid() ? number.number : undefined;
}
