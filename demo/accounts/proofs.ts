import { randomUUID } from 'node:crypto';
import { refuse } from '../routes';
import { type AccountsState, minutes, newToken } from './state';

const proofLife = minutes(30);

/** A proof that the viewer may do one thing, handed back with the request that does it. */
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

/** True once for each proof: the request that it allows uses it up. */
export const takeProof = (state: AccountsState, purpose: string, token: unknown) =>
  holdsProof(state, purpose, token) && state.proofs.delete(String(token));

/** The same for requests that also name the code or check behind their proof. */
export const takeNamedProof = (
  state: AccountsState,
  purpose: string,
  { token, requestId }: Record<string, unknown>,
) => state.proofs.get(String(token))?.requestId === requestId && takeProof(state, purpose, token);

export const proofMissing = () =>
  refuse('#ERR-100-304', 'Please confirm this with a new verification code');

export const rememberConfirmed = ({ confirmed }: AccountsState, identifier: string) =>
  confirmed.set(identifier, Date.now() + proofLife);

/** Whether a code for this address or number was confirmed a short while ago. */
export const wasConfirmed = ({ confirmed }: AccountsState, identifier: string) =>
  (confirmed.get(identifier) ?? 0) > Date.now();
