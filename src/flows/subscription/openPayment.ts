import { AsyncStorageKey } from '#/constants/storageKeys';
import type { WantedTitle } from '#/navigation/params';
import { LocalStorageService } from '#/platform/storage';
import type { PaymentInitiation } from '#/services/records/payments';
import { subscriberId } from '#/services/session';
import { store } from '#/store';
import type { PackRecord } from '#/store/records';
import { selectCurrentProfile } from '#/store/selectors';

/**
 * An order whose outcome the viewer hasn't seen. The device remembers it for that alone: what is under way, and what is
 * paid, the service says.
 */
export interface OpenPayment extends PaymentInitiation {
  /** The device's own: the service's `transactionId` is missing until it has answered. */
  orderId: number;
  plan: PackRecord;
  /** What the viewer wants to watch. */
  returnParams?: WantedTitle;
  /** The payments that the account had before. */
  formerIds?: (string | undefined)[];
  /** The viewer has seen that it is under way. */
  isLeft?: boolean;
}

type Payments = Record<string, OpenPayment | undefined>;

const keptPayments = () => LocalStorageService.getItem<Payments>(AsyncStorageKey.PAYMENTS) ?? {};

/** Nobody meets what another profile has ordered. */
const owner = () => `${subscriberId()}/${selectCurrentProfile(store.getState())?.profileId}`;

/** The last order of the current profile on this device. */
export function openPayment(): OpenPayment | undefined {
  const payment = keptPayments()[owner()];
  const bank = LocalStorageService.getItem<PaymentInitiation>(AsyncStorageKey.BANK_PAGE);
  return payment && { ...payment, ...(bank?.transactionId === payment.transactionId && bank) };
}

export function keepPayment(payment?: OpenPayment) {
  const { transactionId, redirectUrl } = payment ?? {};
  LocalStorageService.setItem(AsyncStorageKey.PAYMENTS, {
    ...keptPayments(),
    [owner()]: payment && { ...payment, redirectUrl: undefined },
  });
  // Whoever has the address may pay there, so it goes with the session.
  if (redirectUrl) {
    LocalStorageService.setItem(AsyncStorageKey.BANK_PAGE, { transactionId, redirectUrl });
  }
}

/** Keeps what has become known of an order, or forgets it, unless a newer one has taken its place. */
export function updatePayment(orderId: number, changes?: Partial<OpenPayment>) {
  const kept = openPayment();
  if (kept?.orderId === orderId) keepPayment(changes && { ...kept, ...changes });
}
