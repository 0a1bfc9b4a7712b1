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
  /** The code of the way to pay. */
  provider?: string;
  /** Of a wallet, with its dial code. */
  accountNumber?: string;
  /** The viewer knows of the other payment, and pays all the same. */
  isDecided?: boolean;
}

/** Why no payment begins, as the key of a text. */
export interface Obstacle {
  reason:
    | 'subscribed'
    | 'no_packs_available'
    | 'offer_changed'
    | 'payment_impossible'
    | 'payment_pending';
  /** The pack as it is offered by now. */
  plan?: PackRecord;
  /** Another payment for the same, which the viewer may wait for, and when that was begun. */
  other?: OpenPayment;
  begunAt?: number;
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

const isFor =
  ({ name, packExts }: PackRecord) =>
  (payment: ListedPayment) =>
    [name, packExts?.displayName].includes(payment.name);

/** By then a pack that was paid for is among those of the account. */
const LISTED_WITHIN = 600_000;

/** Looks for another payment for the same that isn't settled, from whatever device. */
function findOther({ plan, returnParams }: Order, payments: ListedPayment[]): Obstacle | undefined {
  const reason = 'payment_pending';
  // Some are never answered: once the same has been paid later, they no longer count.
  const last = payments.filter(isFor(plan)).find(({ status }) => status !== FAILED);
  if (last && (last.status === PENDING || last.age < LISTED_WITHIN)) {
    const { transactionId, paymentDate } = last;
    const other = { orderId: Math.random(), plan, returnParams, transactionId };
    return { reason, other, begunAt: paymentDate };
  }
  // What this device has just ordered may be newer than the list.
  const own = openPayment();
  const isListed = payments.some(({ transactionId }) => transactionId === own?.transactionId);
  return own && own.plan.id === plan.id && !isListed
    ? { reason, other: { ...own, isLeft: false } }
    : undefined;
}

/**
 * Orders a pack, unless something stands against it. It rejects only when no payment has begun for certain: after a lost
 * answer `checkPayment` finds out.
 */
export async function startPayment(order: Order): Promise<Obstacle | undefined> {
  const { plan, returnParams, provider, accountNumber, isDecided } = order;
  const known = await Promise.all([
    fetchAllPayments(),
    fetchPackAgain(plan),
    fetchSubscribeDetails(),
  ]).catch(() => undefined);
  // Nobody pays without knowing what has been paid.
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

/** A payment whose answer got lost is new in the account. So are those of other devices. */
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
 * Asks the service how a payment stands; nothing when it knows of none. An outcome is told once: the device forgets the
 * payment with it.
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
