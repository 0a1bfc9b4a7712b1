import { randomUUID } from 'node:crypto';
import { refuse } from '../routes';
import { type AccountsState, minutes, newToken } from './state';

const proofLife = minutes(30);

/**
 * Issues a token that allows the viewer to do one thing, such as changing a PIN. The app sends it back with that
 * request.
 */
export const issueProof = (
  state: AccountsState,
  purpose: string,
  requestId: string = randomUUID(),
) => {
  const token = newToken();
  state.proofs.set(token, { purpose, requestId, validUntil: Date.now() + proofLife });
  return { token, requestId };
};

export const holdsProof = ({ proofs }: AccountsState, purpose: string, token: unknown) => {
  const proof = proofs.get(String(token));
  return proof?.purpose === purpose && proof.validUntil > Date.now();
};

/** Checks a proof and uses it up: a second request with the same one is refused. */
export const takeProof = (state: AccountsState, purpose: string, token: unknown) =>
  holdsProof(state, purpose, token) && state.proofs.delete(String(token));

/** Like `takeProof`, for requests that also have to name the `requestId` of the proof. */
export const takeNamedProof = (
  state: AccountsState,
  purpose: string,
  { token, requestId }: Record<string, unknown>,
) => state.proofs.get(String(token))?.requestId === requestId && takeProof(state, purpose, token);

export const proofMissing = () =>
  refuse('#ERR-100-304', 'Please confirm this with a new verification code');

export const rememberConfirmed = ({ confirmed }: AccountsState, identifier: string) =>
  confirmed.set(identifier, Date.now() + proofLife);

/** Whether a code for this address or number was confirmed in the last half hour. */
export const wasConfirmed = ({ confirmed }: AccountsState, identifier: string) =>
  (confirmed.get(identifier) ?? 0) > Date.now();
