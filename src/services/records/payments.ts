import { toMilliseconds } from '#/utils/dates';
import { isValidHttpUrl } from '#/utils/validation';
import { record, text } from './reading';

/** Seconds since 1970, or milliseconds. */
const time = (value: unknown) => toMilliseconds(text(value));

/** What is no address of the web opens nowhere. */
const address = (value: unknown) => {
  const found = text(value);
  return isValidHttpUrl(found) ? found : undefined;
};

/** A way to pay. */
export interface PaymentOption {
  name?: string;
  imageUrl?: string;
  /** One of `PAYMENT_TYPE`, or a type that needs nothing but being chosen. */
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
  /** The page on which the viewer pays; a wallet asks by itself. */
  redirectUrl?: string;
}

export const toPaymentInitiation = record<PaymentInitiation>({
  transactionId: text,
  redirectUrl: address,
});

export interface PaymentStatusRecord {
  /** One of `PAYMENT_STATUS`. Without it there is no news. */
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
  /** Of the pack or the rented title. */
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
