export { handleSubscriptionEntryFlow } from './handleSubscriptionEntryFlow';
export { usePaidGate } from './usePaidGate';
