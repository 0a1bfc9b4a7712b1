import { errorCodes } from '#/services/endpoints';
import { ServiceFailure } from '#/services/failures';
import { fetchSignInWithOTPUpdated, searchAccount } from '#/services/signIn';
import { store } from '#/store';
import { setTtlToken } from '#/store/auth';

/** Refusals that say what is wrong with the request, not that there is no account. */
const wrongRequests: readonly (string | undefined)[] = [
  errorCodes.ERR_1400_302,
  errorCodes.ERR_100_300,
  errorCodes.ERR_100_377,
  errorCodes.ERR_100_378,
];

const isAnswered = ({ envelope, httpStatus = 0 }: ServiceFailure) => !!envelope && httpStatus < 500;

/** Looks for the account. Whoever has none is sent a code: confirming it begins a new one. */
export async function findAccount(body: Parameters<typeof searchAccount>[0]) {
  try {
    const { data } = await searchAccount(body);
    store.dispatch(setTtlToken(data?.token ?? null));
    return 'found';
  } catch (failure) {
    const isUnknown =
      failure instanceof ServiceFailure &&
      isAnswered(failure) &&
      !wrongRequests.includes(failure.errorCode);
    if (!isUnknown) throw failure;
    await fetchSignInWithOTPUpdated(body);
    return 'new';
  }
}
