import type { SubscriptionDetails, SubscriptionRecord } from '#/store/types';
import { toPack } from './pack';
import { flag, list, onPhones, optional, record, text, texts } from './reading';

/** Collects the values of a field that services send under several `names`, in the subscription or in its pack. */
const gathered =
  (...names: string[]) =>
  (_: unknown, answer: { pack?: unknown }) =>
    [answer, answer.pack].flatMap((part) =>
      names.flatMap((name) => texts(Object(part)[name]) ?? []),
    );

/** A subscription is a pack, a rental or a smart card. */
const toSubscription = record<SubscriptionRecord>({
  id: text,
  type: text,
  state: text,
  endDate: text,
  applicableProfiles: texts,
  entitlements: gathered('entitlements', 'entitlement'),
  playbackAllowedOn: gathered('playbackAllowedOn'),
  pack: optional(toPack),
  smartCard: optional(record({ smartCard: text, packName: text })),
});

export const toSubscriptionDetails = record<SubscriptionDetails>({
  subscriptionActive: flag,
  subscriptions: (subscriptions) => list(toSubscription)(subscriptions) ?? [],
  packValidationCode: onPhones(text),
});
