import { gaEvents, logGAEvent } from '#/analytics';
import { PAYMENT_STATUS, PAYMENT_TYPE } from '#/constants/account';
import { isRefusal } from '#/services/failures';
import {
  fetchAllPayments,
  fetchPaymentStatusAuthenticated,
  initiatePayment,
  type ListedPayment,
} from '#/services/payments';
import type { PaymentStatusRecord } from '#/services/readers/payments';
import {
  fetchPacksAgain,
  fetchSubscribeDetails,
  renewSubscribeDetails,
} from '#/services/subscriptions';
import { store } from '#/store';
import { selectAccess } from '#/store/selectors';
import type { PackRecord, SubscriptionRecord } from '#/store/types';
import { expectPack, LISTED_WITHIN } from './findAccess';
import { selectIsHeld, selectSimilarHeld } from './held';
import {
  keepOrder,
  type PendingOrder,
  pendingOrder,
  removeOrder,
  updateOrder,
} from './pendingOrder';

const { PENDING, SUCCESS, FAILED } = PAYMENT_STATUS;

type Purchase = Pick<PendingOrder, 'plan' | 'returnParams'>;

interface Order extends Purchase {
  /** `providerCode` of the chosen payment option. */
  provider?: string;
  /** Phone number of a mobile wallet, with its dial code. */
  accountNumber?: string;
  /** The viewer knows that this pack is already held or being paid for, and wants to pay anyway. */
  isDecided?: boolean;
}

/** Why a payment can't start. `reason` is the key of a text. */
export interface Obstacle {
  reason:
    | 'paid_elsewhere'
    | 'subscribed'
    | 'no_packs_available'
    | 'offer_changed'
    | 'payment_impossible'
    | 'payment_pending';
  /** The pack with its current price. */
  plan?: PackRecord;
  /** What the profile already has of the same pack, maybe for another duration. */
  held?: SubscriptionRecord;
  /** A pending payment for the same pack, which the viewer can wait for. `begunAt` is the time of that payment. */
  other?: PendingOrder;
  begunAt?: number;
}

/** Whether the viewer may watch by now what they wanted to pay for, according to the known subscriptions. */
const canWatch = ({ returnParams }: Purchase) =>
  !!returnParams && selectAccess(returnParams)(store.getState()) === 'play';

/**
 * Compares the pack with the current offer. While the page was open, the price may have changed, or another device may
 * have bought this pack, or another one that includes the wanted title.
 */
function obstacleTo(order: Purchase, current?: PackRecord): Obstacle | undefined {
  const { plan } = order;
  if (canWatch(order)) return { reason: 'paid_elsewhere' };
  if (selectIsHeld(plan)(store.getState())) return { reason: 'subscribed', plan: current };
  if (!current) return { reason: 'no_packs_available' };
  const isSame = (['price', 'currency', 'packDuration', 'packDurationUnit'] as const).every(
    (field) => current[field] === plan[field],
  );
  return isSame ? undefined : { reason: 'offer_changed', plan: current };
}

const hasNameOf =
  ({ name, packExts }: PackRecord) =>
  (bought: { name?: string }) =>
    [name, packExts?.displayName].includes(bought.name);

/** Packs for a month and for a year may have the same name, so the price tells them apart. */
const costs =
  ({ price }: PackRecord) =>
  ({ amount = price }: ListedPayment) =>
    Number(amount) === Number(price);

/**
 * Finds the pack that was ordered on another device. If the pack is no longer on offer, builds one from the payment.
 */
const planOf = (payment: ListedPayment, packs: PackRecord[]): PackRecord =>
  packs.find((pack) => hasNameOf(pack)(payment) && costs(pack)(payment)) ?? {
    name: payment.name,
    currency: payment.currency,
    price: payment.amount,
    packExts: { displayName: payment.name },
  };

/** The fields of an order that can be read from the list of payments. */
const orderOf = ({ transactionId, paymentType }: ListedPayment) => ({
  transactionId,
  isAtBank: paymentType === PAYMENT_TYPE.CARD,
});

/** Looks for a pending payment for the same pack, from this or another device. */
function findOther(
  { plan, returnParams }: Order,
  payments: ListedPayment[],
  packs: PackRecord[],
): Obstacle | undefined {
  const reason = 'payment_pending';
  const own = pendingOrder();
  const isOwn = ({ transactionId }: ListedPayment) => transactionId === own?.transactionId;
  // Only the newest payment that hasn't failed counts, because older ones can stay pending forever. For some minutes a
  // successful payment counts too: the service may not have listed its pack yet.
  const last = payments.filter(hasNameOf(plan)).find(({ status }) => status !== FAILED);
  if (last && (last.status === PENDING || last.age < LISTED_WITHIN)) {
    const other = (isOwn(last) && own) || {
      ...orderOf(last),
      orderId: Math.random(),
      plan: planOf(last, [plan, ...packs]),
    };
    const begunAt = last.paymentDate;
    return { reason, other: { ...other, returnParams, isLeft: false }, begunAt };
  }
  // An order from this device may be too new to be in the list.
  return own && hasNameOf(plan)(own.plan) && !payments.some(isOwn)
    ? { reason, other: { ...own, returnParams, isLeft: false } }
    : undefined;
}

function findHeld({ plan }: Order): Obstacle | undefined {
  const held = selectSimilarHeld(plan)(store.getState());
  return held && { reason: 'subscribed', held };
}

/**
 * Orders a pack, or returns why that isn't possible. Rejects if the service refuses the order. If the answer gets lost,
 * `checkPayment` finds out whether there is a payment.
 */
export async function startPayment(order: Order): Promise<Obstacle | undefined> {
  const { plan, returnParams, provider, accountNumber, isDecided } = order;
  const known = await Promise.all([
    fetchAllPayments(),
    fetchPacksAgain(plan),
    fetchSubscribeDetails(),
  ]).catch(() => undefined);
  // Without the list of payments, the viewer might pay twice.
  if (!known) return { reason: 'payment_impossible' };
  const [payments, packs] = known;
  const current = packs.find(({ id }) => id === plan.id);
  const obstacle =
    obstacleTo(order, current) ??
    (isDecided ? undefined : (findOther(order, payments, packs) ?? findHeld(order)));
  if (obstacle) return obstacle;

  const former = pendingOrder();
  const orderId = Math.random();
  const formerIds = payments.map(({ transactionId }) => transactionId);
  keepOrder({ orderId, plan, returnParams, formerIds });
  try {
    const { buyCode } = current ?? plan;
    const begun = await initiatePayment({ buyCode, provider, accountNumber });
    updateOrder(orderId, { ...begun, isAtBank: !!begun.redirectUrl });
  } catch (failure) {
    if (!isRefusal(failure)) return undefined;
    removeOrder(orderId, former);
    throw failure;
  }
  return undefined;
}

/**
 * Finds the payment of an order whose response got lost. Returns undefined if there are no new payments, or an empty
 * object if that isn't certain.
 */
async function findLost({
  plan,
  formerIds = [],
}: PendingOrder): Promise<Partial<PendingOrder> | undefined> {
  const payments = await fetchAllPayments();
  const newer = payments.filter(({ transactionId }) => !formerIds.includes(transactionId));
  const similar = newer.filter(hasNameOf(plan));
  const found = similar.findLast(costs(plan)) ?? similar.at(-1);
  if (found) return orderOf(found);
  // One of the new payments may be the lost one under another name. A list that has become shorter is incomplete:
  // `fetchAllPayments` also returns an empty one if the service refuses to list the payments.
  return newer.length > 0 || payments.length < formerIds.length ? {} : undefined;
}

export const isSettled = ({ paymentStatus = '' }: PaymentStatusRecord) =>
  paymentStatus === SUCCESS || paymentStatus === FAILED;

/**
 * Asks the service for the state of a payment. Returns undefined if the service doesn't know it. Once the payment has
 * succeeded or failed, the order is removed from the device's storage.
 */
export async function checkPayment(
  payment: PendingOrder,
): Promise<PaymentStatusRecord | undefined> {
  const { orderId, plan } = payment;
  const found = payment.transactionId ? payment : await findLost(payment);
  if (!found?.transactionId) return found && {};
  const { transactionId, isAtBank } = found;
  updateOrder(orderId, { transactionId, isAtBank });
  const record = await fetchPaymentStatusAuthenticated(transactionId);
  const { paymentStatus: payment_status, paymentId: payment_id } = record;
  if (payment_status) {
    const transaction_id = record.transactionId;
    logGAEvent(gaEvents.PAYMENT_STATUS, { payment_status, payment_id, transaction_id });
  }
  if (isSettled(record)) {
    removeOrder(orderId);
    if (payment_status === SUCCESS) expectPack(plan);
    renewSubscribeDetails();
  }
  return record;
}

/** `isPaidElsewhere` is true if another payment has made this one needless. */
export async function checkOrder(order: PendingOrder) {
  // The subscriptions are fetched before `checkPayment`: once this order is paid, its own pack would be among them.
  await fetchSubscribeDetails().catch(() => {});
  const isPaidElsewhere = canWatch(order) || selectIsHeld(order.plan)(store.getState());
  return { record: await checkPayment(order), isPaidElsewhere };
}
