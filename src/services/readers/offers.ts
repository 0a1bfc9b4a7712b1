import type { Offer } from '#/store/types';
import { list, record, text, texts } from './reading';

const toOffer = record<Offer>({
  subscriptionType: (own, { contractType }) => text(own || contractType)?.toUpperCase(),
  entitlement: texts,
});

/** Films, series and episodes without `offers` may have the fields of an offer themselves. */
const toOwnOffer = record<Offer>({
  subscriptionType: (own) => texts(own)?.[0]?.toUpperCase(),
  entitlement: (_, { entitlements }) => texts(entitlements),
});

/**
 * A film, series or channel without `offers` is free, unless its own `subscriptionType` is "TVOD": then it has to be
 * rented.
 */
export function offers(sent: unknown, answer: object): Offer[] | undefined {
  const found = list(toOffer)(sent);
  if (found?.length) return found;
  const own = toOwnOffer(answer);
  return own.subscriptionType === 'TVOD' ? [own] : undefined;
}

/** In a list of episodes, each has `offers`. The details of a single episode have `entitlements` instead. */
export function episodeOffers(sent: unknown, answer: object) {
  const own = toOwnOffer(answer);
  return offers(sent, answer) ?? (own.entitlement && [own]);
}
