export { findAccess, useAccess, useCurrentPacks } from './findAccess';
export {
  handleSubscriptionEntryFlow,
  recordSubscriptionInitiated,
  reportPack,
} from './handleSubscriptionEntryFlow';
export { linkAdvice, selectIsHeld, selectIsHeldByOthers } from './held';
export { LinkHint } from './LinkHint';
export { openWanted, watchPaidElsewhere } from './openWanted';
export { checkOrder, isSettled, type Obstacle, startPayment } from './payment';
export {
  keepOrder,
  type PendingOrder,
  pendingOrder,
  removeOrder,
  updateOrder,
} from './pendingOrder';
export { durationOf, priceOf } from './plan';
export { returnToPayment } from './returnToPayment';
export { usePaidGate } from './usePaidGate';
