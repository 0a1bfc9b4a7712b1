/*
 * Adds a satellite smart card to an account in two steps, and removes it again. askForCode checks
 * the number and stores it with a token in shop.pendingCards. addCard needs that token and the
 * right code, and then puts a holding with the satellite pack into shop.holdings, from which
 * removeCard deletes it.
 */
import { textOf } from '../accounts/identity';
import { own } from '../accounts/profiles';
import { readCode } from '../accounts/secrets';
import { demoCode, newToken } from '../accounts/state';
import { del, ok, post, refuse } from '../routes';
import { runningTime, satellitePack } from './packs';

const auth = { auth: true } as const;

const askForCode = own(({ account, query, state: { shop } }) => {
  const smartCard = textOf(query.smartCard);
  if (!/^\d{12}$/.test(smartCard)) {
    return refuse('#ERR-SUBSCRIPTION-002', 'A smart card number has 12 digits');
  }
  // Searches the holdings of all accounts, so a card can't be held twice. After removeCard it can
  // be added again.
  if (shop.holdings.some((holding) => holding.smartCard === smartCard)) {
    return refuse('#ERR-SUBSCRIPTION-003', 'This smart card belongs to an account already');
  }
  const token = newToken();
  // There is one entry per account, so a new request makes the earlier token useless.
  shop.pendingCards.set(account.customerId, { token, smartCard });
  const { email, phoneNumber } = account;
  const recipient = phoneNumber ? { phoneNumber } : { email };
  return ok({ token, ...recipient }, { message: 'Verification code sent' });
});

const addCard = own(({ account, body, state: { shop } }) => {
  const { customerId, profiles } = account;
  const pending = shop.pendingCards.get(customerId);
  if (!pending || body.token !== pending.token) {
    return refuse('#ERR-100-306', 'This code has expired. Please ask for a new one.');
  }
  // A wrong code leaves the pending card in place, so the viewer can try again with the same
  // token.
  if (readCode(body.otp) !== demoCode) return refuse('#ERR-100-302', 'This code is not right');
  const { smartCard } = pending;
  // From here on the token can't be used a second time.
  shop.pendingCards.delete(customerId);
  shop.holdings.unshift({
    id: `card-${smartCard}`,
    customerId,
    smartCard,
    pack: satellitePack,
    end: Date.now() + runningTime(satellitePack),
    profiles: profiles.map(({ id }) => String(id)),
  });
  return ok({}, { status: 200, message: undefined });
});

const removeCard = own(({ account, query, state: { shop } }) => {
  // A card of another account gives -1, just like an unknown one.
  const position = shop.holdings.findIndex(
    ({ customerId, smartCard }) =>
      customerId === account.customerId && smartCard === query.smartCard,
  );
  if (position < 0) return refuse('#ERR-SUBSCRIPTION-004', 'This smart card is not yours');
  shop.holdings.splice(position, 1);
  return ok({}, { message: 'Your smart card was removed' });
});

const account = 'subscription-service/v1/:subscriberId';

export const smartCardRoutes = [
  post(`${account}/smartCard/create/otp`, askForCode, auth),
  post(`${account}/validate/smartCard/otp`, addCard, auth),
  del(`${account}/delete/smartCard`, removeCard, auth),
];
