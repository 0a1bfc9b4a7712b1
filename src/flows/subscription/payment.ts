import { gaEvents, logGAEvent } from '#/analytics';
import { PAYMENT_STATUS } from '#/constants/account';
import { isRefusal } from '#/services/failures';
import {
  fetchAllPayments,
  fetchPaymentStatusAuthenticated,
  initiatePayment,
  type ListedPayment,
} from '#/services/payments';
import type { PaymentStatusRecord } from '#/services/records/payments';
import {
  fetchPackAgain,
  fetchSubscribeDetails,
  renewSubscribeDetails,
} from '#/services/subscriptions';
import { store } from '#/store';
import type { PackRecord } from '#/store/records';
import { expectPack } from './findAccess';
import { selectIsHeld } from './held';
import { keepPayment, type OpenPayment, openPayment, updatePayment } from './openPayment';

const { PENDING, SUCCESS, FAILED } = PAYMENT_STATUS;

interface Order extends Pick<OpenPayment, 'plan' | 'returnParams'> {
  /** `providerCode` of the chosen payment option. */
  provider?: string;
  /** Phone number of a mobile wallet, with its dial code. */
  accountNumber?: string;
  /** The viewer knows that another payment is pending, and wants to pay anyway. */
  isDecided?: boolean;
}

/** Why a payment can't start. `reason` is the key of a text. */
export interface Obstacle {
  reason:
    | 'subscribed'
    | 'no_packs_available'
    | 'offer_changed'
    | 'payment_impossible'
    | 'payment_pending';
  /** The pack with its current price. */
  plan?: PackRecord;
  /** A pending payment for the same pack, which the viewer can wait for, and when it began. */
  other?: OpenPayment;
  begunAt?: number;
}

/**
 * Compares the pack with the current offer. While the page was open, the price may have changed, or the viewer may have
 * bought the pack on another device.
 */
function obstacleTo(plan: PackRecord, current?: PackRecord): Obstacle | undefined {
  if (selectIsHeld(plan)(store.getState())) return { reason: 'subscribed', plan: current };
  if (!current) return { reason: 'no_packs_available' };
  const isSame = (['price', 'currency', 'packDuration', 'packDurationUnit'] as const).every(
    (field) => current[field] === plan[field],
  );
  return isSame ? undefined : { reason: 'offer_changed', plan: current };
}

const isFor =
  ({ name, packExts }: PackRecord) =>
  (payment: ListedPayment) =>
    [name, packExts?.displayName].includes(payment.name);

/** For this many milliseconds after a payment, the pack may be missing in the account's subscriptions. */
const LISTED_WITHIN = 600_000;

/** Looks for a pending payment for the same pack, from this or another device. */
function findOther({ plan, returnParams }: Order, payments: ListedPayment[]): Obstacle | undefined {
  const reason = 'payment_pending';
  // Some payments stay pending forever, so only the newest one that hasn't failed counts.
  const last = payments.filter(isFor(plan)).find(({ status }) => status !== FAILED);
  if (last && (last.status === PENDING || last.age < LISTED_WITHIN)) {
    const { transactionId, paymentDate } = last;
    const other = { orderId: Math.random(), plan, returnParams, transactionId };
    return { reason, other, begunAt: paymentDate };
  }
  // An order from this device may be too new to be in the list.
  const own = openPayment();
  const isListed = payments.some(({ transactionId }) => transactionId === own?.transactionId);
  return own && own.plan.id === plan.id && !isListed
    ? { reason, other: { ...own, isLeft: false } }
    : undefined;
}

/**
 * Orders a pack, or returns why that isn't possible. Rejects if the service refuses the order. If the answer gets lost,
 * `checkPayment` finds out whether there is a payment.
 */
export async function startPayment(order: Order): Promise<Obstacle | undefined> {
  const { plan, returnParams, provider, accountNumber, isDecided } = order;
  const known = await Promise.all([
    fetchAllPayments(),
    fetchPackAgain(plan),
    fetchSubscribeDetails(),
  ]).catch(() => undefined);
  // Without the list of payments, the viewer might pay twice.
  if (!known) return { reason: 'payment_impossible' };
  const [payments, current] = known;
  const obstacle =
    obstacleTo(plan, current) ?? (isDecided ? undefined : findOther(order, payments));
  if (obstacle) return obstacle;

  const orderId = Math.random();
  const formerIds = payments.map(({ transactionId }) => transactionId);
  keepPayment({ orderId, plan, returnParams, formerIds });
  try {
    const { buyCode } = current ?? plan;
    updatePayment(orderId, await initiatePayment({ buyCode, provider, accountNumber }));
  } catch (failure) {
    if (!isRefusal(failure)) return undefined;
    updatePayment(orderId);
    throw failure;
  }
  return undefined;
}

/**
 * Finds the payment of an order whose answer got lost: it is new in the account. Returns an empty object if there are
 * new payments, but none for this pack.
 */
async function findLost({
  plan,
  formerIds = [],
}: OpenPayment): Promise<{ transactionId?: string } | undefined> {
  const payments = await fetchAllPayments();
  const newer = payments.filter(({ transactionId }) => !formerIds.includes(transactionId));
  return newer.findLast(isFor(plan)) ?? (newer.length > 0 ? {} : undefined);
}

export const isSettled = ({ paymentStatus = '' }: PaymentStatusRecord) =>
  paymentStatus === SUCCESS || paymentStatus === FAILED;

/**
 * Asks the service for the state of a payment. Returns undefined if the service doesn't know it. Once the payment has
 * succeeded or failed, it is removed from the device.
 */
export async function checkPayment(payment: OpenPayment): Promise<PaymentStatusRecord | undefined> {
  const { orderId, plan } = payment;
  const found = payment.transactionId ? payment : await findLost(payment);
  if (!found?.transactionId) return found && {};
  const { transactionId } = found;
  updatePayment(orderId, { transactionId });
  const record = await fetchPaymentStatusAuthenticated(transactionId);
  const { paymentStatus: payment_status, paymentId: payment_id } = record;
  if (payment_status) {
    const transaction_id = record.transactionId;
    logGAEvent(gaEvents.PAYMENT_STATUS, { payment_status, payment_id, transaction_id });
  }
  if (isSettled(record)) {
    updatePayment(orderId);
    if (payment_status === SUCCESS) expectPack(plan);
    renewSubscribeDetails();
  }
  return record;
}
