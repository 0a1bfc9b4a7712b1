import { hasErrorCode } from '#/services/errorCodes';
import { ServiceFailure } from '#/services/failures';
import { fetchSignInWithOTPUpdated, searchAccount } from '#/services/signIn';
import { store } from '#/store';
import { setTTLToken } from '#/store/auth';

/** These error codes mean that the request was wrong, not that there is no account. */
const isWrongRequest = (failure: unknown) =>
  hasErrorCode(failure, 'ERR_1400_302', 'ERR_100_300', 'ERR_100_377', 'ERR_100_378');

const isRefused = (failure: unknown) =>
  failure instanceof ServiceFailure && !failure.noAnswer && (failure.httpStatus ?? 0) < 500;

const isNewAccount = (failure: unknown) =>
  hasErrorCode(failure, 'ERR_100_301') || (isRefused(failure) && !isWrongRequest(failure));

/** Looks for the account of an e-mail address or phone number. If none exists, sends a one-time code to sign up. */
export async function findAccount(body: Parameters<typeof searchAccount>[0]) {
  try {
    const { data } = await searchAccount(body);
    store.dispatch(setTTLToken(data?.token ?? null));
    return 'found';
  } catch (failure) {
    if (!isNewAccount(failure)) throw failure;
    await fetchSignInWithOTPUpdated(body);
    return 'new';
  }
}
