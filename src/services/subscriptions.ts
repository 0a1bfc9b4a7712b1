import { store } from '#/store';
import { setUserSubscriptionDetails } from '#/store/home';
import type { PackQuery, PackRecord } from '#/store/types';
import { apiConstants } from './endpoints';
import { hasErrorCode } from './errorCodes';
import { toPack } from './readers/pack';
import { toSmartCardOtp } from './readers/smartCard';
import { toSubscriptionDetails } from './readers/subscription';
import {
  accepted,
  deleteRequestAuthenticated,
  getRequestAuthenticated,
  postRequestAuthenticated,
  sendGetRequest,
} from './requests';
import { subscriberId } from './session';

/** Accounts without subscriptions get an error, which counts as an empty answer. Other failures are thrown again. */
function emptyIfNone(failure: unknown) {
  if (hasErrorCode(failure, 'ERR_SUBSCRIPTION_001')) return { data: undefined };
  throw failure;
}

let underWay: Promise<void> | undefined;

/** Fetches the account's subscriptions into the store. Callers share one pending request. */
export function fetchSubscribeDetails(): Promise<void> {
  underWay ??= askForDetails();
  return underWay;
}

function askForDetails() {
  const isNewest = () => underWay === own;
  const own: Promise<void> = accepted(
    getRequestAuthenticated(apiConstants.GET_USER_SUBSCRIPTION_DETAILS(subscriberId())),
    // For an account without subscriptions, `status` may be false without an error code. Any other refusal must not
    // count as an empty answer, or viewers would be asked to pay again for what they have.
    ({ status, errorCode }) => status !== false || !errorCode,
  )
    .catch(emptyIfNone)
    .then(
      ({ data }) => {
        if (!isNewest()) return fetchSubscribeDetails();
        underWay = undefined;
        store.dispatch(setUserSubscriptionDetails(toSubscriptionDetails(data)));
      },
      (failure) => {
        if (!isNewest()) return fetchSubscribeDetails();
        underWay = undefined;
        throw failure;
      },
    );
  return own;
}

/** Discards the known subscriptions and fetches them again. Call this after a purchase or a change of profile. */
export function renewSubscribeDetails() {
  underWay = undefined;
  store.dispatch(setUserSubscriptionDetails(null));
  // A failure does no harm: pages that need the subscriptions fetch them again.
  fetchSubscribeDetails().catch(() => {});
}

/**
 * Fetches the packs on offer, or only those for the film, series or channel in `query`. Packs without a price are left
 * out, because they can't be bought.
 */
export async function fetchSubscriptionDetails(query: PackQuery = {}): Promise<PackRecord[]> {
  const { data } = await accepted(
    sendGetRequest<unknown>(apiConstants.GET_SUBSCRIPTION_DETAILS, { params: query }),
  );
  // If there are no packs, the service may send something other than a list.
  const packs = Array.isArray(data) ? data.map(toPack) : [];
  return packs.filter(({ price }) => price).map((pack) => ({ ...pack, offeredFor: query }));
}

/** Fetches the packs that were on offer together with this one, with their current prices. */
export const fetchPacksAgain = ({ offeredFor }: PackRecord) => fetchSubscriptionDetails(offeredFor);

/** Sends a one-time code for linking a smart card. */
export async function createSmartCardToken(smartCard: string) {
  const path = apiConstants.OTP_SMART_CARD(subscriberId());
  const answer = await accepted(postRequestAuthenticated(path, {}, { params: { smartCard } }));
  return { ...answer, data: toSmartCardOtp(answer.data) };
}

export const verifySmartCardOtp = (body: { otp: string; token?: string }) =>
  accepted(
    postRequestAuthenticated(apiConstants.OTP_VALIDATE_SMART_CARD(subscriberId()), body),
    ({ status }) => status === true || Number(status) === 200,
  );

/** Fetches all subscriptions and smart cards of the account, also those that have ended. */
export async function fetchAllSubscribeDetails() {
  const { data } = await accepted(
    getRequestAuthenticated(apiConstants.GET_USER_SUBSCRIPTION_DETAILS(subscriberId()), {
      headers: { fetchAll: 'true' },
    }),
  ).catch(emptyIfNone);
  return toSubscriptionDetails(data).subscriptions;
}

/** A subscription or smart card that profiles can share. `smartCard` is the number of the card. */
export type SharedItem = { smartCard: string } | { subscriptionId: string };

/** `add` and `remove` contain the ids of profiles. */
export const updateProfileSubscription = (
  item: SharedItem,
  action: { add: string[]; remove: string[] },
) =>
  accepted(
    postRequestAuthenticated(apiConstants.UPDATE_PROFILE_SUBSCRIPTION(subscriberId()), {
      ...item,
      action,
    }),
  );

export const deleteSmartCardSubscription = (smartCard: string) =>
  accepted(
    deleteRequestAuthenticated(
      apiConstants.DELETE_SMART_CARD_PROFILE(subscriberId()),
      {},
      { params: { smartCard }, headers: { emailId: subscriberId() } },
    ),
  );
