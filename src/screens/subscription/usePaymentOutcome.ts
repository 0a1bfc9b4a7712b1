import { useEffect, useRef, useState } from 'react';
import { checkOrder, isSettled, pendingOrder, updateOrder } from '#/flows/subscription';
import { usePoll } from '#/services/fetching/poll';
import type { PaymentStatusRecord } from '#/services/records/payments';

const EVERY = 5_000;
const UNTIL = 300_000;

/**
 * The app polls every 5 seconds, and only believes that there is no payment after this many responses: the backend may
 * not know of an order in the first 15 seconds.
 */
const LOOKS_FOR_UNKNOWN = 4;

/**
 * Polls the backend until the pending payment has succeeded or failed, or until the pack was bought with another
 * payment (`isHeld`). `outcome` is an empty record if the backend knows of no payment. Polling has a time limit, except
 * while the viewer is on the bank's page.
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
   * The order has no transaction id if the backend's response was lost. Polling may have found and stored the id since,
   * so this reads the stored order again.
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
