/*
 * Checks what `accessTo` demands of a viewer, mostly for profile 12. The pack holds only GOLD, so
 * it covers `gold` titles and not `silver` ones, and cases change single fields of it.
 */
import type { SubscriptionRecord } from '#/store/types';
import { accessTo } from './access';

const pack: SubscriptionRecord = {
  state: 'ACTIVE',
  applicableProfiles: ['12'],
  entitlements: ['GOLD'],
  playbackAllowedOn: ['ANDROID'],
};
const gold = { offers: [{ subscriptionType: 'SVOD', entitlement: ['GOLD'] }] };
const silver = { offers: [{ subscriptionType: 'SVOD', entitlement: ['SILVER'] }] };

// A pack that isn't running or belongs to another profile counts as none. The one for televisions
// does count, but as it names neither iOS nor Android, the result is "subscribe" instead of
// "upgrade".
test.each([
  ['a title without offers', {}, [], 'play'],
  ['a free offer', { offers: [{ subscriptionType: 'FREE' }] }, [], 'play'],
  ['a pack that includes the title', gold, [pack], 'play'],
  ['no pack', gold, undefined, 'subscribe'],
  ['a pack that has ended', gold, [{ ...pack, state: 'INACTIVE' }], 'subscribe'],
  ['a pack of another profile', gold, [{ ...pack, applicableProfiles: ['1'] }], 'subscribe'],
  ['a pack that lacks the title', silver, [pack], 'upgrade'],
  ['a pack for televisions', silver, [{ ...pack, playbackAllowedOn: ['TV'] }], 'subscribe'],
  [
    'a rental',
    { offers: [{ subscriptionType: 'TVOD', entitlement: ['SILVER'] }] },
    [pack],
    'buyTitle',
  ],
  [
    'a rented title',
    { offers: [{ subscriptionType: 'TVOD', entitlement: ['GOLD'] }] },
    [pack],
    'play',
  ],
])('access with %s', (_, title, subscriptions, access) => {
  expect(accessTo(title, subscriptions, '12')).toBe(access);
});

const free = { offers: [{ subscriptionType: 'FREE' }] };
const rental = { offers: [{ subscriptionType: 'TVOD', entitlement: ['RENT_1'] }] };

// An undefined episode means a film, while `{}` is an episode without offers. For the series for
// rent, the free episode gives "buyTitle" because it has offers, and `{}` gives "play".
test.each([
  ['a free film', free, undefined, [], 'play'],
  ['a film of a pack', gold, undefined, [], 'subscribe'],
  ['a film of a better pack', silver, undefined, [pack], 'upgrade'],
  ['a film for rent', rental, undefined, [pack], 'buyTitle'],
  ['the free episode of a series with a pack', silver, free, [], 'play'],
  ['an episode for rent', free, rental, [pack], 'buySeason'],
  ['the free episode of a series for rent', rental, free, [pack], 'buyTitle'],
  ['an episode whose offers are missing, of a series for rent', rental, {}, [pack], 'play'],
  ['an episode in the viewer’s pack, of a series for rent', rental, gold, [pack], 'play'],
])('access to %s', (_, title, episode, subscriptions, access) => {
  expect(accessTo({ ...title, episode }, subscriptions, '12')).toBe(access);
});

test('a series for rent opens its page, which offers the seasons', () => {
  expect(accessTo({ ...rental, contentType: 'series' }, [], '12')).toBe('play');
  // The series alone may open, but with this episode both are for rent and neither is held, so the
  // season is offered.
  const episode = { offers: [{ subscriptionType: 'TVOD', entitlement: ['RENT_1_S1'] }] };
  expect(accessTo({ ...rental, contentType: 'series', episode }, [], '12')).toBe('buySeason');
});

// Without a profile, the pack counts although it names profile 12.
test('a television has no profile, and plays what the account has paid for', () => {
  expect(accessTo(gold, [pack], undefined)).toBe('play');
  expect(accessTo(silver, [pack], undefined)).toBe('upgrade');
});
