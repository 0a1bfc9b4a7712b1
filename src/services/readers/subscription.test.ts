/*
 * Tests that `accessTo` finds a rented film's entitlement in subscriptions read by
 * `toSubscriptionDetails`, wherever the service put it.
 */
import { accessTo } from '#/utils/access';
import { toSubscriptionDetails } from './subscription';

const film = { offers: [{ subscriptionType: 'TVOD', entitlement: ['RENT_1'] }] };
const pack = { id: 7, planType: 'SVOD' };
const rental = { id: 8, planType: 'TVOD' };

// The number 12 and the single text "12" both have to match profile "12". An empty list of
// profiles admits nobody, whereas a rental without the list still gives access.
test.each([
  ['beside the pack', { pack, applicableProfiles: [12], entitlements: ['RENT_1'] }, 'play'],
  ['in the pack', { pack: { ...pack, entitlement: 'RENT_1' }, applicableProfiles: '12' }, 'play'],
  ['for another profile', { pack, applicableProfiles: [13], entitlements: ['RENT_1'] }, 'buyTitle'],
  ['for no profile', { pack, applicableProfiles: [], entitlements: ['RENT_1'] }, 'buyTitle'],
  ['in a rental that names no profile', { pack: rental, entitlements: ['RENT_1'] }, 'play'],
])('access to a film through entitlements %s', (_, subscription, access) => {
  const { subscriptions } = toSubscriptionDetails({
    subscriptions: [{ ...subscription, state: 'ACTIVE' }],
  });
  expect(accessTo(film, subscriptions, '12')).toBe(access);
});
