/*
 * Serves the code requests of earlier releases by calling the current handlers and renaming fields
 * on the way in and out. The rules for codes, such as resends and mistakes, therefore stay in
 * `codes.ts`. A viewer asks for a code, has it validated and gets a token, which `setPassword`
 * then expects in the authorization header.
 */
import { Answer, type Call, type Envelope, ok, post } from '../routes';
import { confirmCode, createCode } from './codes';
import { findAccount, identifierOf, identifierTaken, textOf, unknownAccount } from './identity';
import { proofMissing, takeProof, wasConfirmed } from './proofs';
import { createAccountFor, isGoodPassword, passwordRule, replacePassword } from './signIn';
import { bearerToken } from './state';

/** One-time codes for earlier releases of the app, whose requests and responses have another format. */

const named = (identifier: string) =>
  identifier.includes('@') ? { email: identifier } : { phoneNumber: identifier };

/** Converts the `data` of a successful response. Refusals stay unchanged. */
const translated = (answer: unknown, translate: (data: Record<string, unknown>) => unknown) => {
  if (!(answer instanceof Answer)) return answer;
  // Only `data` is converted. The message and the other envelope fields are passed on.
  const { data, ...envelope } = answer.body as Envelope;
  return envelope.status === true
    ? ok(translate((data ?? {}) as Record<string, unknown>), envelope)
    : answer;
};

const sendCode = (call: Call) => {
  const identifier = identifierOf(call.body);
  // Earlier releases get back the identifier instead of the request id.
  return translated(createCode(call), () => named(identifier));
};

const sendCodeTo = (who: 'viewers' | 'newcomers') => (call: Call) => {
  // Known viewers can't sign up again, and unknown ones can't sign in or reset a password.
  // Resending skips this check and uses `sendCode` directly.
  const isKnown = !!findAccount(call.state.accounts, identifierOf(call.body));
  if (isKnown && who === 'newcomers') return identifierTaken();
  return isKnown || who === 'newcomers' ? sendCode(call) : unknownAccount();
};

const validateCode = (call: Call) => {
  const { body, state } = call;
  const identifier = identifierOf(body);
  const account = findAccount(state.accounts, identifier);
  // These requests don't name a flow, so it is derived: a wish for a token means a forgotten
  // password, otherwise a known identifier signs in and an unknown one signs up.
  const flowType = body.isGenerateToken ? 'FORGOT' : account ? 'SIGN_IN' : 'SIGN_UP';
  const answer = confirmCode({ ...call, body: { ...body, flowType } });
  // Without a session there are no user details or access token, so the identifier and the proof
  // take their places.
  return translated(answer, ({ userDetails, accessToken, userToken, ...others }) => ({
    subscriber: userDetails ?? named(identifier),
    jwtResponseToken: accessToken ?? userToken,
    ...others,
  }));
};

/** Doesn't decrypt the password, because earlier releases send it unencrypted. */
const setPassword = (call: Call) => {
  const { body, headers } = call;
  const state = call.state.accounts;
  const identifier = identifierOf(body);
  const password = textOf(body.password);
  const token = bearerToken(headers.authorization);
  const account = findAccount(state, identifier);
  if (account) return replacePassword(state, account, password, token);
  // A weak password returns before the proof is touched, so the viewer can try again with the same
  // token.
  if (!isGoodPassword(password)) return passwordRule();
  // Both checks are needed, because the proof for signing up doesn't say which identifier was
  // confirmed.
  if (!wasConfirmed(state, identifier) || !takeProof(state, 'SIGN_UP', token))
    return proofMissing();
  createAccountFor(call, identifier, { name: identifier.split('@')[0] ?? '', password });
  return ok(null, { message: 'Your account was created' });
};

const path = (call: string) => `subscriber-gateway/subscriber-otp-auth/${call}`;

export const olderCodeRoutes = [
  post(path('signInWithOtp'), sendCodeTo('viewers')),
  post(path('forgotPasswordOtp'), sendCodeTo('viewers')),
  post(path('signUpWithOTP'), sendCodeTo('newcomers')),
  post(path('resendOtp'), sendCode),
  post(path('validateOtp'), validateCode),
  post(path('setPassword'), setPassword),
];
