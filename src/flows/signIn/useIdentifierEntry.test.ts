/*
 * Checks how typed text becomes the identifier of a request or the key of an error message. The
 * first two tables drive the hook as a form would and compare the result of `identifierBody`. The
 * last one tests the choice of phone countries without the hook.
 */
import { act, renderHook } from '@testing-library/react-native';
import { identifierBody } from '#/utils/identifier';
import { phoneCountriesIn, readPhoneNumber } from '#/utils/phoneNumber';
import { useIdentifierEntry } from './useIdentifierEntry';

const complaints = { address: 'enter_valid_emailId', number: 'enter_valid_mobile_Number' };

// The hook starts with the e-mail field, so the bare number in the last row gets the complaint
// about addresses. Leading digits don't turn an address into a phone number.
test.each([
  ['viewer@example.com ', 'viewer@example.com'],
  ['0viewer@example.com', '0viewer@example.com'],
  ['255viewer@example.com', '255viewer@example.com'],
  ['two words@example.com', undefined],
  ['712345678', undefined],
])('the e-mail address typed as "%s" is read as %s', (typed, email) => {
  const { result } = renderHook(() => useIdentifierEntry());
  act(() => result.current.type(typed));
  expect(result.current.error).toBe(email ? '' : complaints.address);
  if (email) expect(identifierBody(result.current)).toEqual({ email });
});

// The chosen country only matters for numbers without a country code: "0712345678" with KE loses
// its 0 and gains +254, while "+255 712 345-678" stays a +255 number despite KE.
test.each([
  ['712345678', 'TZ', '+255712345678'],
  ['0712345678', 'KE', '+254712345678'],
  ['255712345678', 'TZ', '+255712345678'],
  ['+255 712 345-678', 'KE', '+255712345678'],
  ['(712) 345 678', 'KE', '+254712345678'],
  ['00255 712 345 678', 'KE', '+255712345678'],
  ['022 211 2345', 'TZ', undefined],
  ['\u202a0712\u00a0345\u200b678\u202c', 'TZ', '+255712345678'],
  ['712abc345678', 'KE', undefined],
  ['7123', 'TZ', undefined],
  ['+44 7400 123456', 'TZ', undefined],
])('the phone number typed as "%s" in %s is read as %s', (typed, country, phone) => {
  const { result } = renderHook(() => useIdentifierEntry());
  // `choose` resets the whole entry, so it has to come before the typing.
  act(() => result.current.choose(true));
  act(() => {
    result.current.type(typed);
    result.current.takeNumber(readPhoneNumber(typed, country, ['TZ', 'KE']), country);
  });
  expect(result.current.error).toBe(phone ? '' : complaints.number);
  if (phone) expect(identifierBody(result.current)).toEqual({ phone });
});

// Unknown codes such as ZZ are dropped. If no code is left, or the service sends no list, the
// second argument applies.
test.each([
  [['KE', 'ZZ'], ['KE']],
  [['ZZ'], ['TZ']],
  [undefined, ['TZ']],
])('if the service allows %j, phone numbers may come from %j', (allowed, countries) => {
  expect(phoneCountriesIn(allowed, ['TZ'])).toEqual(countries);
});
