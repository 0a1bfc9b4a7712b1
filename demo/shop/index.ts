/*
 * Joins the three lists of shop routes for the router in `server.ts`.
 */
import { paymentRoutes } from './payments';
import { smartCardRoutes } from './smartCards';
import { subscriptionRoutes } from './subscriptions';

export const shopRoutes = [...subscriptionRoutes, ...smartCardRoutes, ...paymentRoutes];
