/** What leads to a pack, and what the account has: pages made of the same parts, which come in one file. */
export { ManageProfiles } from './ManageProfiles';
export { ManageSubscription } from './ManageSubscription';
export { NewSubscription } from './NewSubscription';
export { PaymentStatus } from './PaymentStatus';
export { SelectedPlan } from './SelectedPlan';
export { TransactionHistory } from './TransactionHistory';
