import { codeRoutes } from './codes';
import { contactRoutes } from './contact';
import { deviceRoutes } from './devices';
import { profileRoutes } from './profiles';
import { sessionRoutes } from './sessions';
import { signInRoutes } from './signIn';

export const accountRoutes = [
  ...signInRoutes,
  ...codeRoutes,
  ...sessionRoutes,
  ...profileRoutes,
  ...contactRoutes,
  ...deviceRoutes,
];
