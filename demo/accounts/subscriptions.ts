/*
 * Shows the smart cards of an account as subscriptions, and adds or removes them. Adding takes two
 * requests: the first stores the card as pending on the account and returns a token, the second
 * has to send this token with the right code. Until then the card doesn't count as a subscription.
 * The handlers change the account object directly, so the next request for the current
 * subscription shows the result.
 */
import { del, get, ok, post, refuse, type SignedInCall } from '../routes';
import { textOf } from './identity';
import { own } from './profiles';
import { readCode } from './secrets';
import { demoCode, newToken } from './state';

const auth = { auth: true } as const;

/** The demo sells no packs; a smart card of the satellite service is all an account can have. */
const currentSubscription = own(({ account }) => ({
  subscriptionActive: account.smartCards.length > 0,
  subscriptions: account.smartCards.map((smartCard) => ({
    id: `card-${smartCard}`,
    type: 'DTH',
    state: 'ACTIVE',
    endDate: new Date(Date.now() + 30 * 86_400_000).toISOString(),
    applicableProfiles: account.profiles.map(({ id }) => String(id)),
    entitlements: [],
    playbackAllowedOn: ['ANDROID', 'IOS', 'WEB'],
    smartCard: { smartCard, packName: 'Coast Basic' },
    pack: {
      id: 'coast-basic',
      name: 'Coast Basic',
      type: 'DTH',
      currency: 'TZS',
      price: 12000,
      packDuration: 30,
      packDurationUnit: 'DAYS',
      channelCount: 40,
      packExts: { displayName: 'Coast Basic', colourCode: '#1BD8FD' },
    },
  })),
  packValidationCode: `packs-of-${account.customerId}`,
}));

const askForSmartCardCode = own(({ account, query }) => {
  const smartCard = textOf(query.smartCard);
  if (!/^\d{10,12}$/.test(smartCard)) {
    return refuse('#ERR-SUBSCRIPTION-002', 'A smart card number has 10 to 12 digits');
  }
  if (account.smartCards.includes(smartCard)) {
    return refuse('#ERR-SUBSCRIPTION-003', 'This smart card belongs to your account already');
  }
  // There is one pending card per account. Asking again replaces it, and the token of the earlier
  // request stops working.
  account.pendingSmartCard = { token: newToken(), smartCard };
  const { email, phoneNumber } = account;
  return ok(
    { token: account.pendingSmartCard.token, email, phoneNumber },
    { message: 'Verification code sent' },
  );
});

const addSmartCard = own(({ account, body }) => {
  const { pendingSmartCard } = account;
  if (!pendingSmartCard || body.token !== pendingSmartCard.token) {
    return refuse('#ERR-100-306', 'This code has expired. Please ask for a new one.');
  }
  // Accepts the code as typed or encrypted. After a wrong code the card stays pending, so the
  // viewer can try again with the same token.
  if (readCode(body.otp) !== demoCode) return refuse('#ERR-100-302', 'This code is not right');
  account.smartCards.push(pendingSmartCard.smartCard);
  // Makes the token work once. Otherwise a repeated request would add the same card twice.
  account.pendingSmartCard = undefined;
  return ok({}, { message: 'Your smart card was added' });
});

const removeSmartCard = ({ session: { account }, query }: SignedInCall) => {
  const position = account.smartCards.indexOf(textOf(query.smartCard));
  // Has to come before `splice`, which would take -1 as the last position and remove a different
  // card.
  if (position < 0) return refuse('#ERR-SUBSCRIPTION-004', 'This smart card is not yours');
  account.smartCards.splice(position, 1);
  return ok({}, { message: 'Your smart card was removed' });
};

export const subscriptionRoutes = [
  get('subscription-service/v1/:subscriberId/currentSubscription', currentSubscription, auth),
  get('subscription-service/v1/packs/pub', () => ok([], { count: 0 })),
  post('subscription-service/v1/:subscriberId/smartCard/create/otp', askForSmartCardCode, auth),
  post('subscription-service/v1/:subscriberId/validate/smartCard/otp', addSmartCard, auth),
  del('subscription-service/v1/delete/smartCard', removeSmartCard, auth),
];
