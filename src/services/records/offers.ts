import type { Offer } from '#/store/records';
import { list, record, text, texts } from './reading';

/** What a title or channel is sold with; the first one counts. */
export const offers = list(
  record<Offer>({ subscriptionType: text, contractType: text, entitlement: texts }),
);
