import { useEffect, useRef, useState } from 'react';
import { checkOrder, isSettled, pendingOrder, updateOrder } from '#/flows/subscription';
import { usePoll } from '#/services/fetching/poll';
import type { PaymentStatusRecord } from '#/services/records/payments';

const EVERY = 5_000;
const UNTIL = 300_000;

/**
 * The backend may not know of an order in the first 15 seconds. So the app only believes that there is no payment after
 * this many responses, one every 5 seconds.
 */
const LOOKS_FOR_UNKNOWN = 4;

/**
 * Polls the backend until the pending payment has succeeded or failed, or until the pack was bought with another
 * payment (`isHeld`). An `outcome` without a status means that there is no payment. While the viewer is on the bank's
 * page, polling has no time limit.
 */
export function usePaymentOutcome(isAtBank: boolean) {
  const [payment, setPayment] = useState(pendingOrder);
  const [outcome, setOutcome] = useState<PaymentStatusRecord>();
  const [isHeld, setHeld] = useState(false);
  const [isOverdue, setOverdue] = useState(false);
  const misses = useRef(0);
  const { orderId } = payment ?? {};

  useEffect(() => {
    if (orderId) return () => updateOrder(orderId, { isLeft: true });
  }, [orderId]);

  /**
   * Reads the order again, because polling may have found its transaction id, which is missing after a lost response.
   */
  const current = () => {
    const kept = pendingOrder();
    return kept?.orderId === orderId ? kept : payment;
  };

  const take = ({ record, isHeld }: { record?: PaymentStatusRecord; isHeld: boolean }) => {
    setPayment(current);
    setHeld(isHeld);
    if (!record) misses.current += 1;
    if (record ? isSettled(record) : misses.current >= LOOKS_FOR_UNKNOWN) {
      if (orderId) updateOrder(orderId);
      setOutcome(record ?? {});
    }
  };

  usePoll(
    async () => {
      const known = current();
      return known && checkOrder(known);
    },
    {
      isOn: !!payment && !outcome && !isHeld && !isOverdue,
      every: EVERY,
      until: isAtBank ? undefined : UNTIL,
      onAnswer: take,
      onEnd: () => setOverdue(true),
    },
  );

  return { payment, outcome, isHeld, isOverdue, askAgain: () => setOverdue(false) };
}
