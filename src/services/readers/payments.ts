import { toMilliseconds } from '#/utils/dates';
import { isValidHttpUrl } from '#/utils/validation';
import { record, text } from './reading';

/** Services send seconds or milliseconds since 1970. */
const time = (value: unknown) => toMilliseconds(text(value));

/** Keeps only http and https URLs, because the app can't open others. */
const address = (value: unknown) => {
  const found = text(value)?.trim();
  return isValidHttpUrl(found) ? found : undefined;
};

export interface PaymentOption {
  name?: string;
  imageUrl?: string;
  /** One of `PAYMENT_TYPE`, or another type that needs no further input from the viewer. */
  paymentType?: string;
  providerCode?: string;
}

export const toPaymentOption = record<PaymentOption>({
  name: text,
  imageUrl: text,
  paymentType: text,
  providerCode: text,
});

export interface PaymentInitiation {
  transactionId?: string;
  /**
   * The page on which the viewer pays. Missing for mobile wallets, because the viewer confirms the payment on the
   * phone.
   */
  redirectUrl?: string;
}

export const toPaymentInitiation = record<PaymentInitiation>({
  transactionId: text,
  redirectUrl: address,
});

export interface PaymentStatusRecord {
  /** One of `PAYMENT_STATUS`. Missing if the service doesn't know yet. */
  paymentStatus?: string;
  paymentId?: string;
  transactionId?: string;
  currency?: string;
  amount?: string;
  paymentDate?: number;
  planName?: string;
  subscriptionDuration?: string;
  nextBillingDate?: string;
}

export const toPaymentStatusRecord = record<PaymentStatusRecord>({
  paymentStatus: text,
  paymentId: text,
  transactionId: text,
  currency: text,
  amount: text,
  paymentDate: time,
  planName: text,
  subscriptionDuration: text,
  nextBillingDate: text,
});

export interface PaymentHistoryRecord {
  id?: string;
  /** Name of the pack, or of the rented film or series. */
  name?: string;
  currency?: string;
  amount?: string;
  paymentDate?: number;
  paymentType?: string;
  payment_sub_type?: string;
  /** One of `PAYMENT_STATUS`. */
  status?: string;
  transactionId?: string;
}

export const toPaymentHistoryRecord = record<PaymentHistoryRecord>({
  id: text,
  name: text,
  currency: text,
  amount: text,
  paymentDate: time,
  paymentType: text,
  payment_sub_type: text,
  status: text,
  transactionId: text,
});
