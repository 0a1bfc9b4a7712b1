import { planType } from '#/constants/account';
import type { Offer, SubscriptionRecord } from '#/store/records';

interface ContentPaidStatus {
  /** The viewer's packs don't include the title. */
  isRestricted: boolean;
  /** The title is rented. */
  isTvod: boolean;
  /** A better pack would include it. */
  notUpgraded: boolean;
}

export interface PaidContent {
  /** The first one counts. */
  offers?: Offer[];
}

const OPEN: ContentPaidStatus = { isRestricted: false, isTvod: false, notUpgraded: false };
const RESTRICTED: ContentPaidStatus = { ...OPEN, isRestricted: true };
const RENTED: ContentPaidStatus = { ...RESTRICTED, isTvod: true };
const NOT_UPGRADED: ContentPaidStatus = { ...OPEN, notUpgraded: true };

/**
 * Whether a profile has a part in a subscription. Televisions know no profiles: they play what the account has. Rentals
 * are for everybody unless they say for whom.
 */
export const isFor = ({ applicableProfiles = [], pack }: SubscriptionRecord, profileId?: string) =>
  profileId === undefined ||
  applicableProfiles.includes(profileId) ||
  (pack?.planType === planType.TVOD && applicableProfiles.length === 0);

const heldBy = (profileId: string | undefined, subscriptions: SubscriptionRecord[] = []) =>
  subscriptions.filter((one) => one.state === 'ACTIVE' && isFor(one, profileId));

const isIncluded = ({ offers: [offer] = [] }: PaidContent, held: SubscriptionRecord[]) =>
  !!offer?.entitlement?.some((name) =>
    held.some(({ entitlements }) => entitlements?.includes(name)),
  );

/** Whether a profile may play a title. */
export function checkIfContentIsPaid(
  content: PaidContent,
  subscriptions: SubscriptionRecord[] | undefined,
  profileId: string | undefined,
): ContentPaidStatus {
  const [offer] = content.offers ?? [];
  const held = heldBy(profileId, subscriptions);
  if (!offer || offer.subscriptionType === 'FREE' || isIncluded(content, held)) return OPEN;
  if (offer.subscriptionType === 'TVOD') return RENTED;
  const devices = held.flatMap(({ playbackAllowedOn = [] }) => playbackAllowedOn);
  return devices.some((device) => /^(ios|android)$/i.test(device)) ? NOT_UPGRADED : RESTRICTED;
}

/** What a viewer has to do for a title. Episodes are bought by the season. */
export type Access = 'play' | 'buyTitle' | 'buySeason' | 'subscribe' | 'upgrade';

/** The one answer to every play button. For a series it is about one of its episodes. */
export function accessTo(
  title: PaidContent,
  episode: PaidContent | undefined,
  subscriptions: SubscriptionRecord[] | undefined,
  profileId: string | undefined,
): Access {
  const statusOf = (content: PaidContent) =>
    checkIfContentIsPaid(content, subscriptions, profileId);
  // Whoever has paid for a season needn't buy the whole series.
  if (episode && isIncluded(episode, heldBy(profileId, subscriptions))) return 'play';
  const { isRestricted, notUpgraded, isTvod } = statusOf(episode ?? title);
  if (episode && isTvod) return 'buySeason';
  if (statusOf(title).isTvod) return 'buyTitle';
  if (notUpgraded) return 'upgrade';
  return isRestricted ? 'subscribe' : 'play';
}
