import type { Offer } from '#/store/records';
import { list, record, text, texts } from './reading';

const toOffer = record<Offer>({
  subscriptionType: (own, { contractType }) => text(own || contractType)?.toUpperCase(),
  entitlement: texts,
});

/**
 * Reads an offer from the fields of a title or episode that has no `offers`. Episodes have a list as
 * `subscriptionType`.
 */
const toOwnOffer = record<Offer>({
  subscriptionType: (own) => texts(own)?.[0]?.toUpperCase(),
  entitlement: (_, { entitlements }) => texts(entitlements),
});

/**
 * Returns the offers that give access to a title or channel. Without `offers` it is free, except for rentals ("TVOD").
 */
export function offers(sent: unknown, answer: object): Offer[] | undefined {
  const found = list(toOffer)(sent);
  if (found?.length) return found;
  const own = toOwnOffer(answer);
  return own.subscriptionType === 'TVOD' ? [own] : undefined;
}

/**
 * Like `offers`, but for episodes. Only episodes in lists have `offers`, the details of an episode have `entitlements`.
 */
export function episodeOffers(sent: unknown, answer: object) {
  const own = toOwnOffer(answer);
  return offers(sent, answer) ?? (own.entitlement && [own]);
}
