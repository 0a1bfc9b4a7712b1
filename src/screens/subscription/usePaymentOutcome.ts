import { useRef, useState } from 'react';
import { gaEvents, logGAEvent } from '#/analytics';
import { PAYMENT_STATUS } from '#/constants/account';
import { checkPayment, expectPack, forgetPayment, openPayment } from '#/flows/subscription';
import { usePoll } from '#/services/fetching/poll';
import type { PaymentStatusRecord } from '#/services/payments';
import { renewSubscribeDetails } from '#/services/subscriptions';

const EVERY = 5_000;
const UNTIL = 300_000;

/** How often the service has to say that it knows of no payment. For 15 seconds an order may still be on its way. */
const LOOKS_FOR_UNKNOWN = 4;

/** "none": the service never began the payment. */
export type Outcome = { status: 'paid' | 'failed' | 'none'; record: PaymentStatusRecord };

const outcomes: Record<string, Outcome['status'] | undefined> = {
  [PAYMENT_STATUS.SUCCESS]: 'paid',
  [PAYMENT_STATUS.FAILED]: 'failed',
};

/**
 * Follows the payment under way until the service has decided. Nothing else counts as an outcome. On the page of a
 * bank viewers may take their time.
 */
export function usePaymentOutcome(isAtBank: boolean) {
  const [payment, setPayment] = useState(openPayment);
  const [outcome, setOutcome] = useState<Outcome>();
  const [isOverdue, setOverdue] = useState(false);
  const misses = useRef(0);

  const end = (status: Outcome['status'], record: PaymentStatusRecord = {}) => {
    forgetPayment();
    setOutcome({ status, record });
    if (status === 'paid' && payment) expectPack(payment.plan);
    renewSubscribeDetails();
  };

  const take = ({ record }: { record?: PaymentStatusRecord }) => {
    if (!record) {
      misses.current += 1;
      if (misses.current >= LOOKS_FOR_UNKNOWN) end('none');
      return;
    }
    // After a lost answer its number is known only now.
    setPayment((known) => openPayment() ?? known);
    const { paymentStatus: payment_status, paymentId, transactionId } = record;
    if (!payment_status) return;
    const ids = { payment_id: paymentId, transaction_id: transactionId };
    logGAEvent(gaEvents.PAYMENT_STATUS, { payment_status, ...ids });
    const status = outcomes[payment_status];
    if (status) end(status, record);
  };

  usePoll(
    async () => {
      // What is kept may know more by now; another window may have seen the outcome.
      const current = openPayment() ?? payment;
      return current && { record: await checkPayment(current) };
    },
    {
      isOn: !!payment && !outcome && !isOverdue,
      every: EVERY,
      until: isAtBank ? undefined : UNTIL,
      onAnswer: take,
      onEnd: () => setOverdue(true),
    },
  );

  return { payment, outcome, isOverdue, askAgain: () => setOverdue(false) };
}
