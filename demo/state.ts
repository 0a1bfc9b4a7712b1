import { createAccountsState } from './accounts/state';
import { createCatalogueState } from './catalogue/state';
import { createControlState } from './controlState';
import { createShopState } from './shop/state';

export type { Session } from './accounts/state';

/**
 * Everything the demo platform remembers. It lives in memory and starts clean with each
 * `createDemoPlatform()`, so tests never meet what another one left behind.
 *
 * Each family keeps its own part: write a `create…State()` beside its handlers and add it here.
 */
export const createState = () => ({
  accounts: createAccountsState(),
  catalogue: createCatalogueState(),
  control: createControlState(),
  shop: createShopState(),
});

export type DemoState = ReturnType<typeof createState>;
