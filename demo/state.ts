import { createAccountsState } from './accounts/state';
import { createCatalogueState } from './catalogue/state';
import { createControlState } from './controlState';
import { createShopState } from './shop/state';

export type { Session } from './accounts/state';

/**
 * The whole state of the demo platform. It is kept in memory, and each `createDemoPlatform()` has its own, so tests
 * don't influence each other.
 */
export const createState = () => ({
  accounts: createAccountsState(),
  catalogue: createCatalogueState(),
  control: createControlState(),
  shop: createShopState(),
});

export type DemoState = ReturnType<typeof createState>;
