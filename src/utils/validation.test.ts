/*
 * Runs the named text rules and the URL check against accepted and refused samples, many of them
 * right at a limit. A further test bounds the time that the address patterns may take on long
 * input.
 */
import { isValidHttpUrl, validateData } from './validation';

// The `email` rule also accepts ten digits, so nine are refused. `as const` keeps the rule names
// as literal types, which `validateData` requires.
test.each([
  ['email', 'viewer@example.com', true],
  ['email', 'first.last-name@mail.example.co.tz', true],
  ['email', '0712345678', true],
  ['email', '071234567', false],
  ['email', 'two..dots@example.com', false],
  ['email_only', 'first+tag@example.museum', true],
  ['email_only', 'viewer@example', false],
  ['email_only', 'viewer @example.com', false],
  ['email_only', 'viewer@example..com', false],
  ['empty_check', ' \t', true],
  ['empty_check', ' a', false],
  ['signupName', "Asha O'Neil 2", true],
  ['signupName', 'Al', false],
  ['signupName', 'a'.repeat(26), false],
  ['signupName', 'Zoë', false],
  ['signupPassword', '1234567', false],
  ['signupPassword', 'any text 12c', true],
  ['signupPassword', '1234567890123', false],
  ['year', '0000', false],
  ['year', '1984', true],
  ['checkNumber', '', true],
  ['checkNumber', '12a', false],
  ['mobileNumber_my', '25571234567', true],
  ['mobileNumber_my', '2557123456', false],
] as const)('the rule "%s" matches %j: %s', (rule, text, expected) => {
  expect(validateData(rule, text)).toBe(expected);
});

test('a long invalid address is refused without delay', () => {
  // Both texts nearly match many times over, so a pattern that backtracks heavily would exceed the
  // 500 milliseconds.
  const start = Date.now();
  expect(validateData('email', `${'a'.repeat(5000)}@${'a.bb'.repeat(1000)}!`)).toBe(false);
  expect(validateData('email_only', 'a@'.repeat(5000))).toBe(false);
  expect(Date.now() - start).toBeLessThan(500);
});

// The port 99999 and the lone bracket pass the pattern and fail only in the `URL` constructor.
test.each([
  ['https://example.com/a?b=c', true],
  ['HTTPS://example.com', false],
  ['javascript:alert(1)', false],
  ['https://example.com/a b', false],
  ['https://', false],
  ['https://bank.example:99999/pay', false],
  ['https://[', false],
])('%s is a valid URL: %s', (text, expected) => {
  expect(isValidHttpUrl(text)).toBe(expected);
});
