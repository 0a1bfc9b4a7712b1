import { isValidHttpUrl } from '#/utils/validation';
import { apiConstants } from './endpoints';
import { accepted, getRequestAuthenticated, postRequestAuthenticated } from './requests';
import { subscriberId } from './session';

/** A way to pay. */
export interface PaymentOption {
  name?: string;
  imageUrl?: string;
  /** One of `PAYMENT_TYPE`, or a type that needs nothing but being chosen. */
  paymentType?: string;
  providerCode?: string;
}

export interface PaymentInitiation {
  transactionId?: string;
  /** The page on which the viewer pays; a wallet asks by itself. */
  redirectUrl?: string;
}

export interface PaymentStatusRecord {
  /** One of `PAYMENT_STATUS`. */
  paymentStatus?: string;
  paymentId?: string;
  transactionId?: string;
  currency?: string;
  amount?: number | string;
  /** Seconds since 1970, or milliseconds. */
  paymentDate?: number | string;
  planName?: string;
  subscriptionDuration?: string;
  nextBillingDate?: string;
}

export interface PaymentHistoryRecord {
  id?: string;
  name?: string;
  currency?: string;
  amount?: number | string;
  /** Seconds since 1970, or milliseconds. */
  paymentDate?: number | string;
  paymentType?: string;
  payment_sub_type?: string;
  status?: string;
  transactionId?: string;
}

export async function fetchPaymentOptionsAuthenticated() {
  const { data } = await accepted(
    getRequestAuthenticated<PaymentOption[]>(apiConstants.GET_PAYMENT_PROVIDERS_LIST),
  );
  return data ?? [];
}

/** Begins a payment. `accountNumber` is the wallet's, with its dial code. */
export async function initiatePayment(order: {
  buyCode?: string;
  provider?: string;
  accountNumber?: string;
}) {
  const { data } = await accepted(
    postRequestAuthenticated<PaymentInitiation>(apiConstants.INITIATE_PAYMENT, order),
  );
  const { redirectUrl, ...payment } = data ?? {};
  // What is no address of the web opens nowhere.
  return { ...payment, ...(isValidHttpUrl(redirectUrl) && { redirectUrl }) };
}

export async function fetchPaymentStatusAuthenticated(transactionId: string) {
  const { data } = await accepted(
    getRequestAuthenticated<PaymentStatusRecord>(apiConstants.PAYMENT_STATUS, {
      params: { transactionId },
    }),
  );
  return data ?? {};
}

/** The account's payments, the newest first. */
export async function fetchTransactionHistory({ offset = 0, limit = 5 } = {}) {
  const { data } = await accepted(
    getRequestAuthenticated<{ payments?: PaymentHistoryRecord[] }>(
      apiConstants.GET_TRANSACTION_HISTORY(subscriberId()),
      { params: { offset, limit } },
    ),
  );
  return data?.payments ?? [];
}
