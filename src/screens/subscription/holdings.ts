import { planType } from '#/constants/account';
import type { ProfileRecord, SubscriptionRecord } from '#/store/records';

/** What the account has, in the words of the pages that manage it. */
export const nameOf = ({ smartCard, pack }: SubscriptionRecord) =>
  smartCard ? smartCard.smartCard : pack?.packExts?.displayName;

/** Subscriptions and smart cards apart. An entry that is neither shows nowhere. */
export const sectionsOf = (holdings: SubscriptionRecord[]) => [
  { title: 'Subscription', items: holdings.filter(({ pack, smartCard }) => pack && !smartCard) },
  { title: 'Existing Smart Card', items: holdings.filter(({ smartCard }) => smartCard) },
];

/** Who may use it, in the order of its own list: "Amani, Zuri". */
export function usersOf(
  { applicableProfiles = [], pack, smartCard }: SubscriptionRecord,
  profiles: ProfileRecord[],
  text: (key: string) => string,
) {
  const names = applicableProfiles.flatMap(
    (id) => profiles.find((profile) => profile.id === id)?.profileName || [],
  );
  if (names.length > 0) return names.join(', ');
  const isRental = pack?.planType === planType.TVOD && !smartCard;
  return text(isRental ? 'applicable_to_all_profiles' : 'not_in_use');
}
