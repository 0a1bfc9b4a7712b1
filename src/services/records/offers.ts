import type { Offer } from '#/store/records';
import { list, record, text, texts } from './reading';

const toOffer = record<Offer>({
  subscriptionType: (own, { contractType }) => text(own || contractType)?.toUpperCase(),
  entitlement: texts,
});

/** What a record says of itself where it has no offers; episodes say it in a list. */
const toOwnOffer = record<Offer>({
  subscriptionType: (own) => texts(own)?.[0]?.toUpperCase(),
  entitlement: (_, { entitlements }) => texts(entitlements),
});

/** What opens a title or channel; the first one counts. Without any it is open, unless it says that it is rented. */
export function offers(sent: unknown, answer: object): Offer[] | undefined {
  const found = list(toOffer)(sent);
  if (found?.length) return found;
  const own = toOwnOffer(answer);
  return own.subscriptionType === 'TVOD' ? [own] : undefined;
}

/** The same for episodes. Outside of lists they name what opens them, and have no offers. */
export function episodeOffers(sent: unknown, answer: object) {
  const own = toOwnOffer(answer);
  return offers(sent, answer) ?? (own.entitlement && [own]);
}
