/*
 * Prepares a viewer's subscriptions for display: their names, their grouping into packs and smart
 * cards, and the profiles that use them.
 */
import type { ProfileRecord, SubscriptionRecord } from '#/store/types';
import { isForAll } from '#/utils/access';

export const nameOf = ({ smartCard, pack }: SubscriptionRecord) =>
  smartCard ? smartCard.smartCard : pack?.packExts?.displayName;

/**
 * A holding with both a pack and a card is listed only as a card; one with neither appears in no
 * section.
 */
export const sectionsOf = (holdings: SubscriptionRecord[]) => [
  { title: 'Subscription', items: holdings.filter(({ pack, smartCard }) => pack && !smartCard) },
  { title: 'Existing Smart Card', items: holdings.filter(({ smartCard }) => smartCard) },
];

/** Returns the names of the profiles that may use a subscription, for instance "Amani, Zuri". */
export function usersOf(
  holding: SubscriptionRecord,
  profiles: ProfileRecord[],
  text: (key: string) => string,
) {
  // The empty array makes `flatMap` skip unknown ids and profiles without a name.
  const names = (holding.applicableProfiles ?? []).flatMap(
    (id) => profiles.find((profile) => profile.id === id)?.profileName || [],
  );
  if (names.length > 0) return names.join(', ');
  return text(isForAll(holding) ? 'applicable_to_all_profiles' : 'not_in_use');
}
