/*
 * Joins the routes for signing in, codes, sessions, profiles, contact data and devices into a
 * single list for the demo's accounts.
 */
import { codeRoutes } from './codes';
import { contactRoutes } from './contact';
import { deviceRoutes } from './devices';
import { olderCodeRoutes } from './olderCodes';
import { profileRoutes } from './profiles';
import { sessionRoutes } from './sessions';
import { signInRoutes } from './signIn';

export const accountRoutes = [
  ...signInRoutes,
  ...codeRoutes,
  ...olderCodeRoutes,
  ...sessionRoutes,
  ...profileRoutes,
  ...contactRoutes,
  ...deviceRoutes,
];
