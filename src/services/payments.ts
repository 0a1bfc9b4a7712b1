import { apiConstants } from './endpoints';
import { isRefusal } from './failures';
import { fetchWhole } from './fetching/wholeList';
import {
  type PaymentHistoryRecord,
  toPaymentHistoryRecord,
  toPaymentInitiation,
  toPaymentOption,
  toPaymentStatusRecord,
} from './readers/payments';
import { list } from './readers/reading';
import { accepted, getRequestAuthenticated, postRequestAuthenticated } from './requests';
import { subscriberId } from './session';

const toPayments = list(toPaymentHistoryRecord);

export async function fetchPaymentOptionsAuthenticated() {
  const { data } = await accepted(getRequestAuthenticated(apiConstants.GET_PAYMENT_PROVIDERS_LIST));
  return Array.isArray(data) ? data.map(toPaymentOption) : [];
}

/** `accountNumber` is the phone number of a mobile wallet, with its dial code. */
export async function initiatePayment(order: {
  buyCode?: string;
  provider?: string;
  accountNumber?: string;
}) {
  const { data } = await accepted(postRequestAuthenticated(apiConstants.INITIATE_PAYMENT, order));
  return toPaymentInitiation(data);
}

export async function fetchPaymentStatusAuthenticated(transactionId: string) {
  const { data } = await accepted(
    getRequestAuthenticated(apiConstants.PAYMENT_STATUS, { params: { transactionId } }),
  );
  return toPaymentStatusRecord(data);
}

export interface ListedPayment extends PaymentHistoryRecord {
  /** Milliseconds since the payment, NaN if the server's current time is unknown. */
  age: number;
}

async function fetchPayments(params: { offset: number; limit: number }): Promise<ListedPayment[]> {
  try {
    const { data, answeredAt = Number.NaN } = await accepted(
      getRequestAuthenticated<{ payments?: unknown }>(
        apiConstants.GET_TRANSACTION_HISTORY(subscriberId()),
        { params },
      ),
    );
    return (toPayments(data?.payments) ?? []).map((payment) => ({
      ...payment,
      age: answeredAt - (payment.paymentDate ?? 0),
    }));
  } catch (failure) {
    // Services may refuse to list the payments of an account that has none. Without this, no new customer could pay.
    if (isRefusal(failure)) return [];
    throw failure;
  }
}

/** Returns the account's payments, the newest first. */
export async function fetchAllPayments() {
  const payments = await fetchWhole(20, fetchPayments, ({ transactionId }) => transactionId);
  return payments.sort((one, other) => (other.paymentDate ?? 0) - (one.paymentDate ?? 0));
}
