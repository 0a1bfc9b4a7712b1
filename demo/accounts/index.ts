import { codeRoutes } from './codes';
import { contactRoutes } from './contact';
import { deviceRoutes } from './devices';
import { profileRoutes } from './profiles';
import { sessionRoutes } from './sessions';
import { signInRoutes } from './signIn';
import { subscriptionRoutes } from './subscriptions';

export const accountRoutes = [
  ...signInRoutes,
  ...codeRoutes,
  ...sessionRoutes,
  ...profileRoutes,
  ...contactRoutes,
  ...deviceRoutes,
  ...subscriptionRoutes,
];
