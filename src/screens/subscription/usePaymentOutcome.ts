import { useEffect, useRef, useState } from 'react';
import { checkPayment, isSettled, openPayment, updatePayment } from '#/flows/subscription';
import { usePoll } from '#/services/fetching/poll';
import type { PaymentStatusRecord } from '#/services/records/payments';

const EVERY = 5_000;
const UNTIL = 300_000;

/** How often the service has to say that it knows of no payment. For 15 seconds an order may still be on its way. */
const LOOKS_FOR_UNKNOWN = 4;

/**
 * Follows the payment under way until the service has decided. Nothing else counts as an outcome; one without a status
 * is that there is no payment. On the page of a bank viewers may take their time.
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

  /** After a lost answer its number is known only later. */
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
