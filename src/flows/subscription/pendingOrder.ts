import { AsyncStorageKey } from '#/constants/storageKeys';
import type { WantedTitle } from '#/navigation/params';
import { LocalStorageService } from '#/platform/storage';
import type { PaymentInitiation } from '#/services/readers/payments';
import { subscriberId } from '#/services/session';
import { store } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';
import type { PackRecord } from '#/store/types';

/**
 * An order whose outcome the viewer hasn't seen yet. The device doesn't store whether the order is paid, but asks the
 * service each time.
 */
export interface PendingOrder extends PaymentInitiation {
  /** Identifies the order on this device, also before the service has returned a `transactionId`. */
  orderId: number;
  plan: PackRecord;
  /** The film or series to play after the payment. */
  returnParams?: WantedTitle;
  /** The viewer pays on a bank's page, which only the device that has sent the order can open. */
  isAtBank?: boolean;
  /**
   * Transaction ids of the account's earlier payments. They help to find this payment if the answer to the order gets
   * lost.
   */
  formerIds?: (string | undefined)[];
  /** The viewer has left the page of the pending payment, so it doesn't open by itself again. */
  isLeft?: boolean;
}

type Payments = Record<string, PendingOrder | undefined>;

const keptPayments = () => LocalStorageService.getItem<Payments>(AsyncStorageKey.PAYMENTS) ?? {};

/** Payments are stored for each profile, so that no other profile sees them. */
const owner = () => `${subscriberId()}/${selectCurrentProfile(store.getState())?.profileId}`;

/** Returns the last order of the current profile on this device, unless its outcome was already shown. */
export function pendingOrder(): PendingOrder | undefined {
  const payment = keptPayments()[owner()];
  const bank = LocalStorageService.getItem<PaymentInitiation>(AsyncStorageKey.BANK_PAGE);
  return payment && { ...payment, ...(bank?.transactionId === payment.transactionId && bank) };
}

export function keepOrder(payment?: PendingOrder) {
  const { transactionId, redirectUrl } = payment ?? {};
  LocalStorageService.setItem(AsyncStorageKey.PAYMENTS, {
    ...keptPayments(),
    [owner()]: payment && { ...payment, redirectUrl: undefined },
  });
  // Anybody who has this URL can open the bank's page. The URL is stored under a key of its own, so that `endSession`
  // can delete it.
  if (redirectUrl) {
    LocalStorageService.setItem(AsyncStorageKey.BANK_PAGE, { transactionId, redirectUrl });
  }
}

/* Both functions do nothing if a newer order has replaced this one. */

export function updateOrder(orderId: number, changes: Partial<PendingOrder>) {
  const kept = pendingOrder();
  if (kept?.orderId === orderId) keepOrder({ ...kept, ...changes });
}

/** `former` is the order that this one has replaced, if it may still be paid. */
export function removeOrder(orderId: number, former?: PendingOrder) {
  if (pendingOrder()?.orderId === orderId) keepOrder(former);
}
