import { AsyncStorageKey } from '#/constants/storageKeys';
import type { WantedTitle } from '#/navigation/params';
import { LocalStorageService } from '#/platform/storage';
import { isRefusal } from '#/services/failures';
import {
  fetchPaymentStatusAuthenticated,
  fetchTransactionHistory,
  initiatePayment,
  type PaymentInitiation,
} from '#/services/payments';
import { subscriberId } from '#/services/session';
import { fetchPackAgain, fetchSubscribeDetails } from '#/services/subscriptions';
import { store } from '#/store';
import type { PackRecord } from '#/store/records';
import { selectIsHeld } from './held';

/** A payment without an outcome. Its `transactionId` is missing while nobody knows whether the service took it. */
export interface OpenPayment extends PaymentInitiation {
  plan: PackRecord;
  /** What the viewer wants to watch. */
  returnParams?: WantedTitle;
  /** The newest payment of the account before this one: a newer one is this one. */
  formerTransactionId?: string;
}

type Payments = Record<string, OpenPayment | undefined>;

/** By account: who signs in next on this device doesn't see it, and who comes back finds it. */
const keptPayments = () => LocalStorageService.getItem<Payments>(AsyncStorageKey.PAYMENTS) ?? {};

/** The payment that the viewer has under way. There is one at a time, and it outlives the app. */
export const openPayment = () => keptPayments()[`${subscriberId()}`];

function keep(payment?: OpenPayment) {
  LocalStorageService.setItem(AsyncStorageKey.PAYMENTS, {
    ...keptPayments(),
    [`${subscriberId()}`]: payment,
  });
}

export const forgetPayment = () => keep(undefined);

const fetchNewestId = async () => (await fetchTransactionHistory({ limit: 1 }))[0]?.transactionId;

interface Order extends Pick<OpenPayment, 'plan' | 'returnParams'> {
  /** The code of the way to pay. */
  provider?: string;
  /** Of a wallet, with its dial code. */
  accountNumber?: string;
}

/**
 * Begins a payment, unless one is under way. It rejects only when there is none for certain: after a lost answer
 * `checkPayment` finds out. Viewers take their time, and have other windows and devices: when the account has the
 * pack by now, or its price is another one, nothing begins, and the pack as it is now comes back.
 */
export async function startPayment({
  plan,
  returnParams,
  provider,
  accountNumber,
}: Order): Promise<PackRecord | undefined> {
  const [formerTransactionId, current = plan] = await Promise.all([
    fetchNewestId(),
    fetchPackAgain(plan),
    fetchSubscribeDetails(),
  ]);
  // Asked last: whoever left the page and came back may have pressed twice.
  if (openPayment()) return;
  const hasNewPrice = current.price !== plan.price || current.currency !== plan.currency;
  if (hasNewPrice || selectIsHeld(current)(store.getState())) return current;
  const payment = { plan, returnParams, formerTransactionId };
  keep(payment);
  try {
    const started = await initiatePayment({ buyCode: plan.buyCode, provider, accountNumber });
    keep({ ...payment, ...started });
  } catch (failure) {
    if (!isRefusal(failure)) return;
    forgetPayment();
    throw failure;
  }
}

/** How the open payment stands; nothing when the service knows of none. */
export async function checkPayment({ transactionId, ...payment }: OpenPayment) {
  if (transactionId) return fetchPaymentStatusAuthenticated(transactionId);
  const newestId = await fetchNewestId();
  if (!newestId || newestId === payment.formerTransactionId) return undefined;
  // The viewer may have given it up meanwhile.
  if (openPayment()) keep({ ...payment, transactionId: newestId });
  return fetchPaymentStatusAuthenticated(newestId);
}
