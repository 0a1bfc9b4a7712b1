/** Exported together so that one `import()` loads these pages as one chunk: they share most of their components. */
export { ManageProfiles } from './ManageProfiles';
export { ManageSubscription } from './ManageSubscription';
export { NewSubscription } from './NewSubscription';
export { PaymentStatus } from './PaymentStatus';
export { SelectedPlan } from './SelectedPlan';
export { TransactionHistory } from './TransactionHistory';
