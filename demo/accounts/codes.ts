/*
 * Opens a code request for an e-mail address or mobile number and confirms the code that is typed
 * for it. Both handlers share `codeRequests`, which holds one request per identifier, so a code
 * must be asked for before it can be confirmed. The flow named in the request decides what a right
 * code leads to: a session, a deleted account or a proof for a later request.
 */
import { randomUUID } from 'node:crypto';
import { type Call, ok, post, refuse } from '../routes';
import {
  findAccount,
  identifierOf,
  isIdentifier,
  judge,
  textOf,
  tooManyWrongCodes,
  triesLeftText,
  unknownAccount,
} from './identity';
import { issueProof, rememberConfirmed } from './proofs';
import { readCode } from './secrets';
import { signIn } from './sessions';
import { demoCode, endSessions, minutes } from './state';

const allowedResends = 3;
const codeLife = minutes(10);

export const createCode = ({ body, state: { accounts: state } }: Call) => {
  const identifier = identifierOf(body);
  if (!isIdentifier(identifier)) {
    return refuse('#ERR-100-305', 'Please enter a valid e-mail address or mobile number');
  }
  const earlier = state.codeRequests.get(identifier);
  // Counts only while the last request is still valid. The first code has `sent` 1, the fourth has
  // 4, which is resend 3 of 3, and a fifth is refused.
  const sent = earlier && earlier.validUntil > Date.now() ? earlier.sent + 1 : 1;
  const resends = sent - 1;
  if (resends > allowedResends) {
    return refuse('#ERR-100-303', 'Too many verification codes', 200, {
      description: 'Please wait ten minutes before you ask for another one.',
    });
  }
  const id = randomUUID();
  // A resend replaces the id and restarts the ten minutes. Refused requests don't get here, so the
  // wait runs from the last accepted one.
  state.codeRequests.set(identifier, { id, sent, validUntil: Date.now() + codeLife });
  return ok(
    { otpRequestId: id },
    {
      message: resends
        ? `Verification code resend ${resends} of ${allowedResends}`
        : 'Verification code sent',
      description: `In this demo it is always ${demoCode}.`,
    },
  );
};

export const confirmCode = (call: Call) => {
  const { body, session } = call;
  const { accounts: state } = call.state;
  const identifier = identifierOf(body);
  const flow = textOf(body.flowType);
  const request = state.codeRequests.get(identifier);

  if (!request || request.validUntil < Date.now()) {
    return refuse('#ERR-100-306', 'This code has expired. Please ask for a new one.');
  }
  // A wrong code leaves the request open. The first mistake leaves 4 tries, the fifth returns 0.
  const verdict = judge(state, `code ${identifier}`, readCode(body.otp) === demoCode);
  if (verdict === 0) return tooManyWrongCodes();
  if (verdict !== true) {
    return refuse('#ERR-100-302', `This code is not right. ${triesLeftText(verdict)}`);
  }

  const account = findAccount(state, identifier);
  const needsAccount = flow !== 'SIGN_UP';
  if (needsAccount && !account) return unknownAccount();

  const codeIsUsed = () => state.codeRequests.delete(identifier);

  switch (flow) {
    case 'SIGN_IN':
      codeIsUsed();
      return account && signIn(call, account);
    case 'SIGN_UP':
      codeIsUsed();
      // The proof for signing up doesn't name the identifier, so the confirmed one is remembered
      // separately.
      rememberConfirmed(state, identifier);
      return ok({ userToken: issueProof(state, flow).token }, { message: 'Code confirmed' });
    case 'FORGOT':
    case 'PIN_VALIDATION':
      codeIsUsed();
      // The purpose names the account, for example `PIN_VALIDATION 1001`. `writePin` in
      // `profiles.ts` has to ask for exactly the same text.
      return ok(
        { userToken: issueProof(state, `${flow} ${account?.customerId}`, request.id).token },
        { message: 'Code confirmed' },
      );
    case 'UPDATE_PROFILE':
    case 'DELETE_ACCOUNT': {
      // This route also takes requests without a session. Comparing the accounts stops a viewer
      // from confirming with the identifier of somebody else's account.
      if (!session || session.account !== account) {
        return refuse('#ERR-100-401', 'Please sign in again', 401);
      }
      codeIsUsed();
      const proof = issueProof(state, `${flow} ${account.customerId}`, request.id);
      if (flow === 'DELETE_ACCOUNT') {
        state.accounts.splice(state.accounts.indexOf(account), 1);
        endSessions(state, (other) => other.account === account);
      }
      return ok(
        { encryptedData: proof.token, otpRequestId: proof.requestId },
        { message: flow === 'DELETE_ACCOUNT' ? 'Your account was deleted' : 'Code confirmed' },
      );
    }
    default:
      return refuse('#ERR-100-400', 'Unknown kind of confirmation', 400);
  }
};

export const codeRoutes = [
  post('login/auth/v1/pub/create-otp', createCode),
  post('login/auth/v1/pub/confirm-otp', confirmCode),
];
