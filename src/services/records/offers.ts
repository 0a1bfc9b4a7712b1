import type { Offer } from '#/store/records';
import { list, record, text, texts } from './reading';

const toOffer = record<Offer>({
  subscriptionType: (own, { contractType }) => text(own || contractType)?.toUpperCase(),
  entitlement: texts,
});

/**
 * For films, series and episodes that were sent without `offers`: fields of their own describe the offer. In an
 * episode, `subscriptionType` is a list.
 */
const toOwnOffer = record<Offer>({
  subscriptionType: (own) => texts(own)?.[0]?.toUpperCase(),
  entitlement: (_, { entitlements }) => texts(entitlements),
});

/** Something that was sent without offers is free, unless a field of its own says that it has to be rented ("TVOD"). */
export function offers(sent: unknown, answer: object): Offer[] | undefined {
  const found = list(toOffer)(sent);
  if (found?.length) return found;
  const own = toOwnOffer(answer);
  return own.subscriptionType === 'TVOD' ? [own] : undefined;
}

/** Episodes have `offers` in lists, but `entitlements` in the response with their details. */
export function episodeOffers(sent: unknown, answer: object) {
  const own = toOwnOffer(answer);
  return offers(sent, answer) ?? (own.entitlement && [own]);
}
