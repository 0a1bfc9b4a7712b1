import { own } from '../accounts/profiles';
import { findTitle } from '../catalogue/titles';
import { type Call, get, ok, post, refuse } from '../routes';
import { heldPack, offeredPack } from './packRecord';
import { fullPacks, packs, rentalsOf } from './packs';
import { settlePayments } from './payments';
import type { Holding } from './state';

const auth = { auth: true } as const;

/** Returns the packs to offer. For a locked title these are only the ones that include it. */
const offersFor = ({ contentId = '', source }: Call['query']) => {
  const title = findTitle(contentId.replace(/-s\d+$/, ''));
  if (title?.access !== 'rent') {
    return title || source === 'playback_restriction' ? fullPacks : packs;
  }
  const rentals = rentalsOf(title);
  const asked = rentals.filter(({ id }) => id === `rent-${contentId}`);
  return asked.length > 0 ? asked : rentals;
};

const offer = (call: Call) => {
  return offersFor(call.query).map((pack) => offeredPack(pack, call));
};

const holdingRecord = ({ id, customerId, pack, end, profiles, smartCard }: Holding) => {
  const opened = { entitlements: pack.entitlements, playbackAllowedOn: ['ANDROID', 'IOS', 'WEB'] };
  // The real platform sends the fields of `opened` either with the subscription or inside its pack. The app must accept
  // both, so one account gets them inside the pack.
  const isWithin = customerId === '1003';
  return {
    id,
    state: end > Date.now() ? 'ACTIVE' : 'INACTIVE',
    endDate: end,
    applicableProfiles: profiles,
    ...(!isWithin && opened),
    pack: { ...heldPack(pack), ...(isWithin && opened) },
    ...(smartCard && { type: 'DTH', smartCard: { smartCard, packName: pack.name } }),
  };
};

/**
 * Returns the current subscriptions. Expired ones are included if the header `fetchAll` is set, and always for one
 * account, because the real platform may send them, too.
 */
const showHoldings = own((call) => {
  const { customerId } = call.account;
  const { state, headers } = call;
  settlePayments(state);
  const records = state.shop.holdings
    .filter((holding) => holding.customerId === customerId)
    .map(holdingRecord);
  const running = records.filter((record) => record.state === 'ACTIVE');
  return {
    subscriptionActive: running.length > 0,
    subscriptions: headers.fetchall === 'true' || customerId === '1001' ? records : running,
    packValidationCode: `packs-of-${customerId}`,
  };
});

const listOf = (value: unknown) => (Array.isArray(value) ? value.map(String) : []);

const changeProfiles = own(({ account, body, state: { shop } }) => {
  const holding = shop.holdings.find(
    ({ customerId, smartCard, id }) =>
      customerId === account.customerId &&
      (body.smartCard ? smartCard === body.smartCard : id === body.subscriptionId),
  );
  if (!holding) return refuse('#ERR-SUBSCRIPTION-004', 'This subscription is not yours');
  const { add, remove } = (body.action ?? {}) as Record<string, unknown>;
  const removed = listOf(remove);
  holding.profiles = [...new Set([...holding.profiles, ...listOf(add)])].filter(
    (id) => !removed.includes(id),
  );
  return ok({}, { message: 'Your changes are saved' });
});

export const subscriptionRoutes = [
  get('subscription-service/v1/packs/pub', offer),
  get('subscription-service/v1/:subscriberId/currentSubscription', showHoldings, auth),
  post('subscription-service/v1/smartcard/:subscriberId/update', changeProfiles, auth),
];
