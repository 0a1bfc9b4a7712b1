import { useEffect, useRef, useState } from 'react';
import { checkPayment, isSettled, openPayment, updatePayment } from '#/flows/subscription';
import { usePoll } from '#/services/fetching/poll';
import type { PaymentStatusRecord } from '#/services/records/payments';

const EVERY = 5_000;
const UNTIL = 300_000;

/**
 * The service has to report this many times that it knows of no payment: for 15 seconds an order may still be on its
 * way.
 */
const LOOKS_FOR_UNKNOWN = 4;

/**
 * Polls the service until the pending payment has succeeded or failed. An outcome without a status means that there is
 * no payment. While the viewer is on the bank's page, polling has no time limit.
 */
export function usePaymentOutcome(isAtBank: boolean) {
  const [payment, setPayment] = useState(openPayment);
  const [outcome, setOutcome] = useState<PaymentStatusRecord>();
  const [isOverdue, setOverdue] = useState(false);
  const misses = useRef(0);
  const { orderId } = payment ?? {};

  useEffect(() => {
    if (orderId) return () => updatePayment(orderId, { isLeft: true });
  }, [orderId]);

  /** Reads the payment again: after a lost response its transaction id is only found by a later request. */
  const current = () => {
    const kept = openPayment();
    return kept?.orderId === orderId ? kept : payment;
  };

  const take = ({ record }: { record?: PaymentStatusRecord }) => {
    setPayment(current);
    if (!record) misses.current += 1;
    if (record ? isSettled(record) : misses.current >= LOOKS_FOR_UNKNOWN) {
      if (orderId) updatePayment(orderId);
      setOutcome(record ?? {});
    }
  };

  usePoll(
    async () => {
      const known = current();
      return known && { record: await checkPayment(known) };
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
