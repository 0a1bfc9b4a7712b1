/*
 * Lets signed-in viewers read and change their contact data, password and linked providers, and
 * write to support. The handlers work directly on the account object of the session, so a change
 * is visible to the next request at once. They check everything first and change the account last,
 * which means that a refusal leaves it as it was. A new e-mail address or number must have been
 * confirmed by code beforehand.
 */
import { get, ok, post, refuse, type SignedInCall } from '../routes';
import {
  findAccount,
  identifierOf,
  identifierTaken,
  isIdentifier,
  linkedProviders,
  readDate,
  textOf,
} from './identity';
import { unknownProfile } from './profiles';
import { proofMissing, wasConfirmed } from './proofs';
import {
  findLinkedAccount,
  isGoodPassword,
  passwordRule,
  providerOf,
  usedPassword,
} from './signIn';
import { endSessions } from './state';

const auth = { auth: true } as const;

const readContact = ({ session, query }: SignedInCall) => {
  const { account } = session;
  const { name, email, phoneNumber, dateOfBirth, primaryLoginType, password, profiles } = account;
  // Ids are numbers, but the query contains text.
  const profile = profiles.find(({ id }) => String(id) === query.profileId);
  if (!profile) return unknownProfile();
  return {
    name,
    email: email || null,
    phoneNumber: phoneNumber || null,
    dateOfBirth: dateOfBirth || null,
    primaryLoginType,
    isPasswordExists: password !== '',
    isProfilePinExists: profile.pin !== undefined,
    socialLoginTypes: linkedProviders(account),
  };
};

/**
 * Changes one thing per request. An identifier comes first, then the date of birth, then the name,
 * and whatever else the body contains is ignored.
 */
const changeContact = ({ session: { account }, body, state }: SignedInCall) => {
  const saved = (message: string) => ok(null, { message });

  const identifier = identifierOf(body);
  if (identifier) {
    if (!isIdentifier(identifier)) return refuse('#ERR-100-305', 'Please check what you entered');
    const owner = findAccount(state.accounts, identifier);
    // Viewers may enter their own address again, but even that needs a confirmed code.
    if (owner && owner !== account) return identifierTaken();
    if (!wasConfirmed(state.accounts, identifier)) return proofMissing();
    if (identifier.includes('@')) {
      account.email = identifier;
      return saved('Your e-mail address was changed');
    }
    account.phoneNumber = identifier;
    return saved('Your mobile number was changed');
  }

  // Tests for the key and not for a value, so an empty date is refused instead of being taken for
  // a change of name.
  if ('dateOfBirth' in body) {
    const date = readDate(body.dateOfBirth);
    if (!date) return refuse('#ERR-100-312', 'Please enter a date in the past');
    account.dateOfBirth = date;
    return saved('Your date of birth was changed');
  }

  const name = textOf(body.name);
  if (!name) return refuse('#ERR-100-313', 'Please enter a name');
  account.name = name;
  return saved('Your name was changed');
};

/** Doesn't decrypt the passwords, because the app sends them unencrypted here. */
const changePassword = ({ session, body, state }: SignedInCall) => {
  const { account } = session;
  const { oldPassword, newPassword, confirmPassword } = body;
  // Accounts without a password skip this check, so viewers who sign in by code or provider can
  // set their first one.
  if (account.password && oldPassword !== account.password) {
    return refuse('#ERR-100-309', 'The current password is not right');
  }
  if (newPassword !== confirmPassword) {
    return refuse('#ERR-100-314', 'The new passwords are not the same');
  }
  if (typeof newPassword !== 'string' || !isGoodPassword(newPassword)) return passwordRule();
  if (newPassword === account.password) return usedPassword();
  account.password = newPassword;
  // Signs out the other devices of the account. The session that made the change goes on.
  endSessions(state.accounts, (other) => other.account === account && other !== session);
  return ok(null, { message: 'Your password was changed' });
};

const linkProvider = ({ session: { account }, body, state }: SignedInCall) => {
  const provider = providerOf(body.socialLoginType);
  const token = textOf(body.socialLoginAccessToken);
  if (!provider || !token) return refuse('#ERR-100-311', 'This account could not be confirmed');
  // Linking the same provider account again is fine, and another token of that provider replaces
  // the earlier one. A token that belongs to another account is refused.
  const owner = findLinkedAccount(state.accounts, provider, token);
  if (owner && owner !== account) return identifierTaken();
  account.providers[provider] = token;
  return ok(null, { message: 'The account is linked' });
};

const unlinkProvider = ({ session: { account }, body }: SignedInCall) => {
  const provider = providerOf(body.social_login_type);
  if (!provider) return refuse('#ERR-100-311', 'This account is not linked');
  // The key has to go, because `linkedProviders` looks for keys and would still list a provider
  // whose token is undefined. Unlinking a provider that wasn't linked also succeeds.
  delete account.providers[provider];
  return ok(null, { message: 'The account is not linked any more' });
};

/**
 * Only checks that the form is complete. The message isn't stored.
 */
const askSupport = ({ body }: SignedInCall) => {
  const isComplete =
    isIdentifier(identifierOf(body)) && textOf(body.subject) && textOf(body.message);
  return isComplete
    ? ok(null, { message: 'Thank you. We will answer within a day.' })
    : refuse('#ERR-100-315', 'Please fill in every field');
};

export const contactRoutes = [
  get('login/v1/contact', readContact, auth),
  post('login/v1/contact', changeContact, auth),
  post('login/v1/contact/social/link', linkProvider, auth),
  post('login/v1/contact/social/unlink', unlinkProvider, auth),
  post('login/v1/contact/support/create/ticket', askSupport, auth),
  post('login/auth/v1/change-password', changePassword, auth),
];
