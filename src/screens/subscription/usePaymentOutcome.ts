import { useEffect, useRef, useState } from 'react';
import {
  checkOrder,
  isSettled,
  pendingOrder,
  removeOrder,
  updateOrder,
} from '#/flows/subscription';
import { usePoll } from '#/services/fetching/poll';
import type { PaymentStatusRecord } from '#/services/readers/payments';

const EVERY = 5_000;
const UNTIL = 300_000;

/** The backend can take 15 seconds to list a new order. If this many polls don't find it, nothing was paid. */
const MAX_MISSES = 4;

/** Polls the backend until the payment has succeeded or failed. */
export function usePaymentOutcome(isAtBank: boolean) {
  const [payment, setPayment] = useState(pendingOrder);
  /** An empty record if the backend knows of no payment. */
  const [outcome, setOutcome] = useState<PaymentStatusRecord>();
  /** True if another payment has made this one needless, for instance on another device. */
  const [isPaidElsewhere, setPaidElsewhere] = useState(false);
  const [isOverdue, setOverdue] = useState(false);
  const misses = useRef(0);
  const { orderId } = payment ?? {};

  useEffect(() => {
    if (orderId) return () => updateOrder(orderId, { isLeft: true });
  }, [orderId]);

  /** Reads the stored order again, because polling may have added the transaction id. */
  const current = () => {
    const kept = pendingOrder();
    return kept?.orderId === orderId ? kept : payment;
  };

  const take = ({ record, isPaidElsewhere }: Awaited<ReturnType<typeof checkOrder>>) => {
    setPayment(current);
    setPaidElsewhere(isPaidElsewhere);
    if (!record) misses.current += 1;
    if (record ? isSettled(record) : misses.current >= MAX_MISSES) {
      if (orderId) removeOrder(orderId);
      setOutcome(record ?? {});
    }
  };

  usePoll(
    async () => {
      const known = current();
      return known && checkOrder(known);
    },
    {
      isOn: !!payment && !outcome && !isPaidElsewhere && !isOverdue,
      every: EVERY,
      until: isAtBank ? undefined : UNTIL,
      onAnswer: take,
      onEnd: () => setOverdue(true),
    },
  );

  return { payment, outcome, isPaidElsewhere, isOverdue, askAgain: () => setOverdue(false) };
}
