/*
 * Covers the rules for typed identifiers: `judgeIdentifier` is tested as a plain function over a
 * table, and `useIdentifierEntry` as a hook through a sequence of changes.
 */
import { act, renderHook } from '@testing-library/react-native';
import { isValidPhoneNumber } from 'libphonenumber-js/min';
import { fullIdentifier, identifierBody } from '#/utils/identifier';
import { judgeIdentifier, useIdentifierEntry } from './useIdentifierEntry';

/**
 * Joins dial code and number as they stand. '+255' with '0712345678' gives '+2550712345678', which
 * is not valid, so a leading zero or a repeated dial code is refused.
 */
const isValidNumber = (number: string, countryCode: string) =>
  isValidPhoneNumber(countryCode + number);

/**
 * Rendered once to supply the remaining fields of an entry. Each row overrides only the three it
 * is about.
 */
const { result: blank } = renderHook(() => useIdentifierEntry());

test.each([
  ['', '+255', false, 'EMAIL', ''],
  ['viewer@example.com', '+255', false, 'EMAIL', ''],
  ['0viewer@example.com', '+255', false, 'EMAIL', ''],
  ['255viewer@example.com', '+255', false, 'EMAIL', ''],
  ['two words@example.com', '+255', false, 'EMAIL', 'enter_valid_emailId'],
  ['712345678', '+255', false, 'EMAIL', 'enter_valid_emailId'],
  ['712345678', '+255', true, 'PHONE', ''],
  ['0712345678', '+255', true, 'PHONE', 'enter_valid_mobile_Number'],
  ['255712345678', '+255', true, 'PHONE', 'enter_valid_mobile_Number'],
  ['712345678', '+254', true, 'PHONE', ''],
  ['7123', '+255', true, 'PHONE', 'enter_valid_mobile_Number'],
])('"%s" with %s, typed as a number: %s', (userName, countryCode, isMobile, type, error) => {
  const entry = { ...blank.current, userName, countryCode, isMobile };
  expect(judgeIdentifier(entry, isValidNumber)).toMatchObject({ userNameType: type, error });
});

test('another kind of name starts anew, and a number goes out with its dial code', () => {
  const { result } = renderHook(() => useIdentifierEntry());
  act(() => result.current.type('viewer@example.com'));
  act(() => result.current.choose(true));
  expect(result.current.userName).toBe('');
  // Every change has its own `act`, because `result.current` is replaced on rendering and the next
  // call should use the new one.
  act(() => result.current.chooseCountry({ callingCode: ['254'], cca2: 'KE' }));
  result.current.phoneInput.current = { isValidNumber };
  // The space and the hyphen don't reach the full number, which is the dial code followed by the
  // nine digits.
  act(() => result.current.type('712 345-678'));
  expect(fullIdentifier(result.current)).toBe('+254712345678');
  expect(identifierBody(result.current, 'phoneNumber')).toEqual({ phoneNumber: '+254712345678' });
  // Going back to an e-mail address also drops the chosen country, so '+254' returns to the
  // default '+255'.
  act(() => result.current.choose(false));
  expect(result.current).toMatchObject({ userName: '', countryCode: '+255', country: 'TZ' });
});
