import { randomBytes } from 'node:crypto';
import type { Account, Device } from './account';
import { demoAccounts } from './demoAccounts';

export type Session = { account: Account; deviceId: string };

type Pass = { session: Session; validUntil: number };

export const createAccountsState = () => ({
  accounts: demoAccounts(),
  accessTokens: new Map<string, Pass>(),
  refreshTokens: new Map<string, Pass>(),
  /** Tokens that only let a viewer at the device limit remove devices. */
  limitTokens: new Map<string, { account: Account; device: Device }>(),
  /** Proofs of a confirmed code or PIN, by token. Each one allows one request. */
  proofs: new Map<string, { purpose: string; requestId: string; validUntil: number }>(),
  /** E-mail addresses and phone numbers that were confirmed with a code, and when each confirmation expires. */
  confirmed: new Map<string, number>(),
  codeRequests: new Map<string, { id: string; sent: number; validUntil: number }>(),
  /** Counts of wrong passwords, codes and PINs. */
  mistakes: new Map<string, { count: number; forgottenAt: number }>(),
  /** Televisions that show a pairing code, by device id. */
  televisions: new Map<
    string,
    { device: Device; code: string; validUntil: number; pairedWith?: Account }
  >(),
  nextId: 2000,
});

export type AccountsState = ReturnType<typeof createAccountsState>;

/** The demo sends no e-mails or messages, so every one-time code is the same. */
export const demoCode = '123456';

export const minutes = (count: number) => count * 60_000;

export const newToken = () => randomBytes(24).toString('base64url');

const accessTokenLife = minutes(60);
const refreshTokenLife = minutes(60 * 24 * 30);

/** Two browser tabs may refresh their tokens at once, so a used refresh token stays valid for a moment. */
const replacedTokenLife = minutes(1);

const valid = (passes: Map<string, Pass>, token: string | undefined) => {
  const pass = token ? passes.get(token) : undefined;
  return pass && pass.validUntil > Date.now() ? pass : undefined;
};

export const bearerToken = (authorization = '') => /^Bearer\s+(\S+)$/i.exec(authorization)?.[1];

export const findSession = ({ accessTokens }: AccountsState, authorization?: string) =>
  valid(accessTokens, bearerToken(authorization))?.session;

export const issueTokens = (state: AccountsState, session: Session) => {
  const accessToken = newToken();
  const refreshToken = newToken();
  state.accessTokens.set(accessToken, { session, validUntil: Date.now() + accessTokenLife });
  state.refreshTokens.set(refreshToken, { session, validUntil: Date.now() + refreshTokenLife });
  return { accessToken, refreshToken };
};

/** Returns the session of a refresh token. The token expires shortly afterwards. */
export const redeemRefreshToken = ({ refreshTokens }: AccountsState, token: string) => {
  const pass = valid(refreshTokens, token);
  if (pass) pass.validUntil = Math.min(pass.validUntil, Date.now() + replacedTokenLife);
  return pass?.session;
};

export const endSessions = (state: AccountsState, matches: (session: Session) => boolean) => {
  for (const passes of [state.accessTokens, state.refreshTokens]) {
    for (const [token, { session }] of passes) if (matches(session)) passes.delete(token);
  }
};

export const expireAccessTokens = ({ accessTokens }: AccountsState) => accessTokens.clear();
