export {
  handleSubscriptionEntryFlow,
  isHeld,
  isHeldByOthers,
  recordSubscriptionInitiated,
  reportPack,
} from './handleSubscriptionEntryFlow';
export { openWanted } from './openWanted';
export {
  checkPayment,
  forgetPayment,
  type OpenPayment,
  openPayment,
  startPayment,
} from './payment';
export { findAccess, usePaidGate } from './usePaidGate';
