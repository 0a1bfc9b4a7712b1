export { findAccess, useAccess } from './findAccess';
export {
  handleSubscriptionEntryFlow,
  recordSubscriptionInitiated,
  reportPack,
} from './handleSubscriptionEntryFlow';
export { selectIsHeld, selectIsHeldByOthers } from './held';
export { keepPayment, type OpenPayment, openPayment, updatePayment } from './openPayment';
export { openWanted } from './openWanted';
export { checkPayment, isSettled, type Obstacle, startPayment } from './payment';
export { durationOf, priceOf } from './plan';
export { returnToPayment } from './returnToPayment';
export { usePaidGate } from './usePaidGate';
