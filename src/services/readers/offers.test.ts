/*
 * Tests the offer readers by the access that `accessTo` derives from their result, not by the
 * offers themselves. `accessOf` runs one reader on an answer and compares what it finds with the
 * single subscription in `gold`. The first table does this for `offers`, the second for
 * `episodeOffers`.
 */
import { accessTo } from '#/utils/access';
import { episodeOffers, offers } from './offers';

const gold = [
  { state: 'ACTIVE', applicableProfiles: ['12'], entitlements: ['GOLD'], playbackAllowedOn: [] },
];
/**
 * Passes the field and then the whole answer, as `record` does, so that a reader can fall back on
 * the title's own fields.
 */
const accessOf = (read: typeof offers) => (answer: Record<string, unknown>) =>
  accessTo({ offers: read(answer.offers, answer) }, gold, '12');

// Without offers, "Svod" yields undefined and thus "play", while "tvod" is capitalised and becomes
// an offer.
test.each([
  ['a free offer', { offers: [{ contractType: 'Free' }] }, 'play'],
  [
    'several offers, of which the viewer has the second one',
    { offers: [{ subscriptionType: 'Tvod', entitlement: 'RENT_1' }, { entitlement: 'GOLD' }] },
    'play',
  ],
  [
    'several offers, of which the viewer has none',
    { offers: [{ subscriptionType: 'Tvod', entitlement: 'RENT_1' }, { entitlement: 'A' }] },
    'buyTitle',
  ],
  [
    'an offer of another pack',
    { offers: { subscriptionType: 'Svod', entitlement: ['A'] } },
    'subscribe',
  ],
  ['no offer', { offers: [], subscriptionType: 'Svod', entitlements: ['A'] }, 'play'],
  ['no offer but a rental', { subscriptionType: 'tvod', entitlements: ['A'] }, 'buyTitle'],
])('access to a title with %s', (_, answer, access) => {
  expect(accessOf(offers)(answer)).toBe(access);
});

// Here "Svod" with `A` does become an offer, so the result is "subscribe" and not "play".
test.each([
  ['a free episode', { subscriptionType: ['Free'], entitlements: [] }, 'play'],
  [
    'an episode in one of the viewer’s packs',
    { subscriptionType: ['Svod'], entitlements: ['GOLD'] },
    'play',
  ],
  ['an episode in another pack', { subscriptionType: ['Svod'], entitlements: ['A'] }, 'subscribe'],
  [
    'an episode of a season for rent',
    { subscriptionType: ['Tvod'], entitlements: ['A'] },
    'buyTitle',
  ],
  [
    'an episode of a season that the viewer has rented',
    { subscriptionType: ['Tvod'], entitlements: ['GOLD'] },
    'play',
  ],
])('access to an episode without offers: %s', (_, answer, access) => {
  expect(accessOf(episodeOffers)(answer)).toBe(access);
});
