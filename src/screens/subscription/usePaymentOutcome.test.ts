/*
 * Checks that unmounting the hook marks the stored order as left, and that the mark is absent
 * before.
 */
import { renderHook } from '@testing-library/react-native';
import { keepOrder, pendingOrder } from '#/flows/subscription';
import { usePaymentOutcome } from './usePaymentOutcome';

// Replaces the polling module, so that the test doesn't depend on the real polling.
jest.mock('#/services/fetching/poll');

test('a pending payment remembers that the viewer has left its page', () => {
  keepOrder({ orderId: 1, plan: {} });
  const { unmount } = renderHook(() => usePaymentOutcome(false));
  expect(pendingOrder()?.isLeft).toBeUndefined();
  unmount();
  expect(pendingOrder()?.isLeft).toBe(true);
});
