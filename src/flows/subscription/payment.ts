import { PAYMENT_STATUS } from '#/constants/account';
import { AsyncStorageKey } from '#/constants/storageKeys';
import type { WantedTitle } from '#/navigation/params';
import { LocalStorageService } from '#/platform/storage';
import { isRefusal } from '#/services/failures';
import {
  fetchPaymentStatusAuthenticated,
  fetchTransactionHistory,
  initiatePayment,
  type PaymentHistoryRecord,
  type PaymentInitiation,
} from '#/services/payments';
import { subscriberId } from '#/services/session';
import { fetchPackAgain, fetchSubscribeDetails } from '#/services/subscriptions';
import { store } from '#/store';
import type { PackRecord } from '#/store/records';
import { toMilliseconds } from '#/utils/dates';
import { selectIsHeld } from './held';

const DAY = 86_400_000;

/** By then a wallet no longer asks its owner, and a pack that was paid is listed. */
const SETTLED_WITHIN = 600_000;

/** A payment without an outcome. Its `transactionId` is missing while nobody knows whether the service took it. */
export interface OpenPayment extends PaymentInitiation {
  plan: PackRecord;
  /** What the viewer wants to watch. */
  returnParams?: WantedTitle;
  /** The newest payment of the account before this one. */
  formerTransactionId?: string;
  /** Epoch milliseconds. */
  orderedAt: number;
}

type Payments = Record<string, OpenPayment | undefined>;

/** By account: who signs in next on this device doesn't see it, and who comes back finds it. */
const keptPayments = () => LocalStorageService.getItem<Payments>(AsyncStorageKey.PAYMENTS) ?? {};

/**
 * The payment that the viewer has under way. There is one at a time, and it outlives the app, but stands in nobody's
 * way for good: some are never answered.
 */
export function openPayment() {
  const payment = keptPayments()[`${subscriberId()}`];
  return payment && Date.now() - payment.orderedAt < DAY ? payment : undefined;
}

function keep(payment?: OpenPayment) {
  LocalStorageService.setItem(AsyncStorageKey.PAYMENTS, {
    ...keptPayments(),
    [`${subscriberId()}`]: payment,
  });
}

export const forgetPayment = () => keep(undefined);

/** Payments that the viewer wants to make another way. The service may count them as under way for some time yet. */
const givenUp = new Set<string>();

export function giveUpPayment() {
  const { transactionId } = openPayment() ?? {};
  if (transactionId) givenUp.add(transactionId);
  forgetPayment();
}

const fetchRecentPayments = () => fetchTransactionHistory({ limit: 20 });

/** Other devices of the account pay for other things. */
const paysFor =
  ({ name, packExts, currency, price }: PackRecord) =>
  (payment: PaymentHistoryRecord) =>
    [name, packExts?.displayName].includes(payment.name) &&
    payment.currency === currency &&
    Number(payment.amount) === Number(price);

/** It may bring a pack that the account doesn't have yet. */
function isUnderWay({ status, paymentDate, transactionId = '' }: PaymentHistoryRecord) {
  const isAwaited = status === PAYMENT_STATUS.PENDING && !givenUp.has(transactionId);
  const isRecent = Date.now() - (toMilliseconds(paymentDate) ?? 0) < SETTLED_WITHIN;
  return isRecent && (isAwaited || status === PAYMENT_STATUS.SUCCESS);
}

interface Order extends Pick<OpenPayment, 'plan' | 'returnParams'> {
  /** The code of the way to pay. */
  provider?: string;
  /** Of a wallet, with its dial code. */
  accountNumber?: string;
}

/** Why no payment begins, as the key of a text, and the pack as it is offered by now. */
export interface Obstacle {
  reason: 'subscribed' | 'no_packs_available' | 'offer_changed' | 'payment_impossible';
  plan?: PackRecord;
}

/** Viewers take their time, and have other windows and devices. */
function obstacleTo(plan: PackRecord, current?: PackRecord): Obstacle | undefined {
  if (selectIsHeld(plan)(store.getState())) return { reason: 'subscribed', plan: current };
  if (!current) return { reason: 'no_packs_available' };
  const isSame = (['price', 'currency', 'packDuration', 'packDurationUnit'] as const).every(
    (field) => current[field] === plan[field],
  );
  return isSame ? undefined : { reason: 'offer_changed', plan: current };
}

/**
 * Begins a payment, unless something stands against it, or one for the same is under way, here or on another device of
 * the account: that one goes on. It rejects only when there is none for certain: after a lost answer `checkPayment`
 * finds out.
 */
export async function startPayment({
  plan,
  returnParams,
  provider,
  accountNumber,
}: Order): Promise<Obstacle | undefined> {
  const known = await Promise.all([
    fetchRecentPayments(),
    fetchPackAgain(plan),
    fetchSubscribeDetails(),
  ]).catch(() => undefined);
  // Asked last: whoever left the page and came back may have pressed twice.
  if (openPayment()) return undefined;
  // Nobody pays without knowing what has been paid.
  if (!known) return { reason: 'payment_impossible' };
  const [recent, current] = known;
  const obstacle = obstacleTo(plan, current);
  if (obstacle) return obstacle;

  const formerTransactionId = recent[0]?.transactionId;
  const payment = { plan, returnParams, formerTransactionId, orderedAt: Date.now() };
  const begun = recent.filter(isUnderWay).find(paysFor(plan));
  keep({ ...payment, transactionId: begun?.transactionId });
  if (begun) return undefined;
  try {
    const started = await initiatePayment({ buyCode: plan.buyCode, provider, accountNumber });
    keep({ ...payment, ...started });
  } catch (failure) {
    if (!isRefusal(failure)) return undefined;
    forgetPayment();
    throw failure;
  }
  return undefined;
}

/** A payment whose answer got lost is the first one for its pack since then. */
async function findLost({ plan, formerTransactionId }: OpenPayment) {
  const recent = await fetchRecentPayments();
  const former = recent.findIndex(({ transactionId }) => transactionId === formerTransactionId);
  const newer = former < 0 ? recent : recent.slice(0, former);
  return newer.filter(paysFor(plan)).at(-1)?.transactionId;
}

/** How the open payment stands; nothing when the service knows of none. */
export async function checkPayment(payment: OpenPayment) {
  const transactionId = payment.transactionId ?? (await findLost(payment));
  if (!transactionId) return undefined;
  // The viewer may have given it up meanwhile, and begun another one.
  const isStillOpen = openPayment()?.orderedAt === payment.orderedAt;
  if (!payment.transactionId && isStillOpen) keep({ ...payment, transactionId });
  return fetchPaymentStatusAuthenticated(transactionId);
}
