/*
 * Follows a sign-in with Apple on an iPhone from the system dialog's answer to the token. Each row
 * sets the dialog's outcome and the credential state that is looked up afterwards. Only a
 * confirmed dialog together with `AUTHORIZED` yields the token.
 */
import * as apple from 'expo-apple-authentication';
import platformFlags from '../flags';
import { getProviderToken, isProviderKnown } from '.';

// Keeps the real enums, because `getProviderToken` reads the scopes and `AUTHORIZED` from this
// module.
jest.mock('expo-apple-authentication', () => ({
  ...jest.requireActual('expo-apple-authentication/src/AppleAuthentication.types'),
  signInAsync: jest.fn(),
  getCredentialStateAsync: jest.fn(),
}));

const { AUTHORIZED, REVOKED } = apple.AppleAuthenticationCredentialState;

test.each([
  ['gives a token when the viewer confirms', { identityToken: 'proof' }, AUTHORIZED, 'proof'],
  [
    'gives no token when the viewer has revoked the access of the app',
    { identityToken: 'proof' },
    REVOKED,
    undefined,
  ],
  [
    'gives no token when the viewer cancels',
    { code: 'ERR_REQUEST_CANCELED' },
    AUTHORIZED,
    undefined,
  ],
])('on an iPhone, signing in with Apple %s', async (_case, answer, state, token) => {
  jest.replaceProperty(platformFlags, 'isIOS', true);
  expect(isProviderKnown('APPLE')).toBe(true);
  jest.mocked(apple.signInAsync).mockImplementation(async () => {
    // A row with a `code` makes the dialog reject, so the credential state is never looked up.
    if ('code' in answer) throw answer;
    return answer as never;
  });
  jest.mocked(apple.getCredentialStateAsync).mockResolvedValue(state);
  await expect(getProviderToken('APPLE')).resolves.toBe(token);
  jest.restoreAllMocks();
});
