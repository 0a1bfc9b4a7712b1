import type { SubscriptionRecord } from '#/store/records';
import { accessTo, checkIfContentIsPaid } from './access';

const pack: SubscriptionRecord = {
  state: 'ACTIVE',
  applicableProfiles: ['12'],
  entitlements: ['GOLD'],
  playbackAllowedOn: ['ANDROID'],
};
const gold = { offers: [{ subscriptionType: 'SVOD', entitlement: ['GOLD'] }] };
const silver = { offers: [{ subscriptionType: 'SVOD', entitlement: ['SILVER'] }] };

const open = { isRestricted: false, isTvod: false, notUpgraded: false };
const restricted = { ...open, isRestricted: true };
const rented = { ...restricted, isTvod: true };
const notUpgraded = { ...open, notUpgraded: true };

test.each([
  ['a title without offers', {}, [], open],
  ['a free offer', { offers: [{ subscriptionType: 'FREE' }] }, [], open],
  ['a pack that includes the title', gold, [pack], open],
  ['no pack', gold, undefined, restricted],
  ['a pack that has ended', gold, [{ ...pack, state: 'INACTIVE' }], restricted],
  ['a pack of another profile', gold, [{ ...pack, applicableProfiles: ['1'] }], restricted],
  ['a pack that lacks the title', silver, [pack], notUpgraded],
  ['a pack for televisions', silver, [{ ...pack, playbackAllowedOn: ['TV'] }], restricted],
  ['a rental', { offers: [{ subscriptionType: 'TVOD', entitlement: ['SILVER'] }] }, [pack], rented],
  [
    'a rented title',
    { offers: [{ subscriptionType: 'TVOD', entitlement: ['GOLD'] }] },
    [pack],
    open,
  ],
])('restrictions with %s', (_, content, subscriptions, expected) => {
  expect(checkIfContentIsPaid(content, subscriptions, '12')).toEqual(expected);
});

const free = { offers: [{ subscriptionType: 'FREE' }] };
const rental = { offers: [{ subscriptionType: 'TVOD', entitlement: ['RENT_1'] }] };

test.each([
  ['a free film', free, undefined, [], 'play'],
  ['a film of a pack', gold, undefined, [], 'subscribe'],
  ['a film of a better pack', silver, undefined, [pack], 'upgrade'],
  ['a film for rent', rental, undefined, [pack], 'buyTitle'],
  ['the free episode of a series with a pack', silver, free, [], 'play'],
  ['an episode for rent', free, rental, [pack], 'buySeason'],
  ['the free episode of a series for rent', rental, free, [pack], 'buyTitle'],
  ['an episode in the viewer’s pack, of a series for rent', rental, gold, [pack], 'play'],
])('access to %s', (_, title, episode, subscriptions, access) => {
  expect(accessTo(title, episode, subscriptions, '12')).toBe(access);
});

test('a television has no profile, and plays what the account has paid for', () => {
  expect(accessTo(gold, undefined, [pack], undefined)).toBe('play');
  expect(accessTo(silver, undefined, [pack], undefined)).toBe('upgrade');
});
