/*
 * Signs viewers in by password or through a provider, creates accounts and replaces forgotten
 * passwords. The routes find the account by the address or number in the request and end in
 * `signIn`, a refusal or a plain confirmation. Proofs connect separate requests: searching for an
 * account issues one that the password sign-in needs while the captcha is on, and a password reset
 * needs one with a different purpose. New accounts are added to the shared accounts state, whose
 * counter supplies their ids.
 */
import { languageOf } from '../platform/languages';
import { type Call, ok, post, refuse } from '../routes';
import type { Account, Provider } from './account';
import { newProfile } from './demoAccounts';
import {
  findAccount,
  identifierOf,
  identifierTaken,
  isIdentifier,
  judge,
  readDate,
  textOf,
  triesLeftText,
  unknownAccount,
} from './identity';
import { holdsProof, issueProof, proofMissing, takeProof, wasConfirmed } from './proofs';
import { readPassword } from './secrets';
import { signIn } from './sessions';
import { type AccountsState, endSessions } from './state';

/**
 * Also rejects undefined, which `readPassword` returns for text that it can't decrypt. As a type
 * guard, it lets callers store the password as a string afterwards.
 */
export const isGoodPassword = (password: string | undefined): password is string =>
  password !== undefined && password.length >= 8 && password.length <= 12;

export const passwordRule = () =>
  refuse('#ERR-100-308', 'A password has 8 to 12 characters. Please choose another one.');

export const usedPassword = () =>
  refuse('#ERR-100-316', 'This is your password already. Please choose another one.');

/** Returns a refusal if the captcha is switched on and not solved. */
const refuseCaptcha = ({ body, state }: Call) => {
  if (!state.control.captcha) return undefined;
  const token = textOf(body.captchaValidationToken);
  if (!token) return refuse('#ERR-100-377', 'Please show that you are not a robot');
  return token === 'expired' ? refuse('#ERR-100-378', 'Please solve the captcha again') : undefined;
};

/** Finds the account for an address or number and passes it to `next`, or returns a refusal. */
const identify = (call: Call, next: (account: Account) => unknown) => {
  // The captcha comes before the lookup, so without a solved one the answer doesn't tell whether
  // an account exists.
  const refusal = refuseCaptcha(call);
  if (refusal) return refusal;
  const identifier = identifierOf(call.body);
  if (!isIdentifier(identifier)) {
    return refuse('#ERR-1400-302', 'Please enter a valid e-mail address or mobile number');
  }
  const account = findAccount(call.state.accounts, identifier);
  return account ? next(account) : unknownAccount();
};

const signInWithPassword = (call: Call) => {
  const { accounts: state, control } = call.state;
  const account = findAccount(state, identifierOf(call.body));
  if (!account) return unknownAccount();
  // The proof comes from `search-account` and is bound to this customer id. It is checked but not
  // used up, so the viewer can correct a wrong password with the same token until it expires after
  // 30 minutes.
  if (control.captcha && !holdsProof(state, `IDENTIFIED ${account.customerId}`, call.body.token)) {
    return refuse('#ERR-100-377', 'Please show that you are not a robot');
  }
  const isRight = account.password !== '' && readPassword(call.body.password) === account.password;
  // The result is either true or a number of tries left, and zero leads to the last refusal below.
  // The key has to be the same as in `replacePassword`, which deletes the count.
  const verdict = judge(state, `password ${account.customerId}`, isRight);
  if (verdict === true) return signIn(call, account);
  return verdict > 0
    ? refuse('#ERR-100-309', `Incorrect password. ${triesLeftText(verdict)}`)
    : refuse('#ERR-100-310', 'Too many wrong passwords', 200, {
        description: 'Choose a new password to sign in.',
      });
};

const createAccount = (
  call: Call,
  details: Partial<Account> & Pick<Account, 'name' | 'primaryLoginType'>,
) => {
  const { accounts: state } = call.state;
  // Raised before use, because the customer id and the id of the first profile both take the new
  // value. The counter starts at 2000, so the first new account is 2001.
  state.nextId += 1;
  // The details are spread last and replace the defaults. The profile gets the first word of the
  // name, cut to 19 characters: "Asha Juma" becomes "Asha", and a name without a first word
  // becomes "Me".
  const account: Account = {
    customerId: String(state.nextId),
    email: '',
    phoneNumber: '',
    dateOfBirth: '',
    password: '',
    providers: {},
    devices: [],
    deviceLimit: 5,
    profiles: [
      newProfile({
        id: state.nextId,
        profileName: details.name.split(' ')[0]?.slice(0, 19) || 'Me',
        profilePhoto: 'artwork/avatars/turtle.svg',
        isDefaultProfile: true,
        appLanguage: languageOf(call),
      }),
    ],
    ...details,
  };
  state.accounts.push(account);
  return account;
};

/** Creates an account for an address or number that a code has confirmed. */
export const createAccountFor = (
  call: Call,
  identifier: string,
  details: Partial<Account> & Pick<Account, 'name'>,
) => {
  const isEmail = identifier.includes('@');
  // The identifier is set after the details, so they can't replace the confirmed address or
  // number, nor the login type that belongs to it.
  return createAccount(call, {
    ...details,
    primaryLoginType: isEmail ? 'email' : 'phoneNumber',
    [isEmail ? 'email' : 'phoneNumber']: identifier,
  });
};

const signUp = (call: Call) => {
  const { body, state } = call;
  const identifier = identifierOf(body);
  if (findAccount(state.accounts, identifier)) return identifierTaken();
  // The confirmation isn't used up here, so a viewer whose password is refused below can send the
  // form again. Once the account exists, the check above stops a second one for the same
  // identifier.
  if (!wasConfirmed(state.accounts, identifier)) return proofMissing();
  const password = readPassword(body.password);
  if (!isGoodPassword(password)) return passwordRule();
  const account = createAccountFor(call, identifier, {
    name: textOf(body.name),
    dateOfBirth: readDate(body.dateOfBirth) ?? '',
    password,
  });
  return signIn(call, account);
};

/**
 * Compares exactly, so "google" in lower case gives undefined.
 */
export const providerOf = (value: unknown) =>
  (['GOOGLE', 'FACEBOOK', 'APPLE'] as const).find((provider) => provider === value);

/** The demo contacts no provider. Each token stands for a different person. */
export const findLinkedAccount = ({ accounts }: AccountsState, provider: Provider, token: string) =>
  accounts.find(({ providers }) => providers[provider] === token);

const signInWithProvider = (call: Call) => {
  const { body, state } = call;
  const provider = providerOf(body.socialLoginType);
  const token = textOf(body.socialLoginAccessToken);
  if (!provider || !token) return refuse('#ERR-100-311', 'This account could not be confirmed');
  const known = findLinkedAccount(state.accounts, provider, token);
  if (known) return signIn(call, known);
  const name = `${provider.charAt(0)}${provider.slice(1).toLowerCase()} Viewer`;
  // The argument is built before `createAccount` raises the counter, hence the `+ 1`: at 2000, the
  // address contains 2001, the same number as the new customer id.
  const account = createAccount(call, {
    name,
    email: `${provider.toLowerCase()}.${state.accounts.nextId + 1}@example.com`,
    primaryLoginType: 'email',
    providers: { [provider]: token },
  });
  return signIn(call, account);
};

export const replacePassword = (
  state: AccountsState,
  account: Account,
  password: string | undefined,
  proof: unknown,
) => {
  if (!isGoodPassword(password)) return passwordRule();
  const purpose = `FORGOT ${account.customerId}`;
  // Comes before the comparison with the old password, so that only the holder of a proof can
  // learn that a password is the current one.
  if (!holdsProof(state, purpose, proof)) return proofMissing();
  if (password === account.password) return usedPassword();
  // Used up only after all the checks have passed. A viewer who chose the old password can try
  // another one with the same proof.
  takeProof(state, purpose, proof);
  account.password = password;
  // Without this, wrong tries from before the change would still count against the new password.
  state.mistakes.delete(`password ${account.customerId}`);
  // Ends the sessions on all devices of the account, but leaves the devices registered.
  endSessions(state, (session) => session.account === account);
  return ok(null, {
    message: 'Your password was changed',
    description: 'Sign in with the new one.',
  });
};

const resetPassword = ({ body, state: { accounts: state } }: Call) => {
  const account = findAccount(state, identifierOf(body));
  return account
    ? replacePassword(state, account, readPassword(body.password), body.userResetToken)
    : unknownAccount();
};

export const signInRoutes = [
  post('login/auth/v1/pub/search-account', (call) =>
    identify(call, ({ customerId }) =>
      ok({ token: issueProof(call.state.accounts, `IDENTIFIED ${customerId}`).token }),
    ),
  ),
  post('login/auth/v1/pub/login', signInWithPassword),
  post('login/auth/v1/pub/create-user', signUp),
  post('login/pub/v1/social/login', signInWithProvider),
  post('login/auth/v1/pub/forgot-password', (call) =>
    identify(call, () => ok(null, { message: 'We will send you a verification code' })),
  ),
  post('login/auth/v1/pub/reset-password', resetPassword),
];
