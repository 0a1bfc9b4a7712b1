export { expectPack, findAccess, useAccess } from './findAccess';
export {
  handleSubscriptionEntryFlow,
  recordSubscriptionInitiated,
  reportPack,
} from './handleSubscriptionEntryFlow';
export { selectIsHeld, selectIsHeldByOthers } from './held';
export { openWanted } from './openWanted';
export {
  checkPayment,
  forgetPayment,
  giveUpPayment,
  type OpenPayment,
  openPayment,
  startPayment,
} from './payment';
export { durationOf, priceOf } from './plan';
export { usePaidGate } from './usePaidGate';
