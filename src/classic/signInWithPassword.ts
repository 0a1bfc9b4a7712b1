/*
 * Signs in with a password that is enciphered first; the request waits for that, and a failure
 * reaches the caller.
 */
import { encipherSecret } from '#/services/secrets';
import { fetchSignInWithPassword } from '#/services/signIn';
import { type AccountIdentifier, identifierBody } from '#/utils/identifier';

export const signInWithPassword = async (identifier: AccountIdentifier, password: string) =>
  fetchSignInWithPassword({
    ...identifierBody(identifier),
    password: await encipherSecret(password, 'other'),
  });
