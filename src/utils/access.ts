import { SUBSCRIPTION_CONTENT_TYPE } from '#/constants/content';
import type { Id, Offer, SubscriptionRecord } from '#/store/records';

interface ContentPaidStatus {
  /** The viewer's packs don't include the title. */
  isRestricted: boolean;
  /** The title is rented. */
  isTvod: boolean;
  /** A better pack would include it. */
  notUpgraded: boolean;
}

export interface PaidContent {
  offers?: Offer[];
  /** A list on episodes. */
  subscriptionType?: string | string[];
}

const OPEN: ContentPaidStatus = { isRestricted: false, isTvod: false, notUpgraded: false };
const RESTRICTED: ContentPaidStatus = { ...OPEN, isRestricted: true };
const RENTED: ContentPaidStatus = { ...RESTRICTED, isTvod: true };
const NOT_UPGRADED: ContentPaidStatus = { ...OPEN, notUpgraded: true };

const isNamed = (text: unknown, name: string) =>
  typeof text === 'string' && text.toLowerCase() === name.toLowerCase();

/**
 * Whether a profile has a part in a subscription. Televisions know no profiles: they play what the account has. Rentals
 * are for everybody unless they say for whom.
 */
export const isFor = ({ applicableProfiles = [], pack }: SubscriptionRecord, profileId?: Id) =>
  profileId === undefined ||
  applicableProfiles.includes(String(profileId)) ||
  (pack?.planType === 'TVOD' && applicableProfiles.length === 0);

function paidStatus(
  { offers, subscriptionType }: PaidContent,
  subscriptions: SubscriptionRecord[],
  profileId?: Id,
): ContentPaidStatus {
  const offer = offers?.[0];
  if (!offer) {
    const ownType = [subscriptionType].flat()[0];
    return isNamed(ownType, SUBSCRIPTION_CONTENT_TYPE.TVOD) ? RENTED : OPEN;
  }
  const own = subscriptions.filter((one) => one.state === 'ACTIVE' && isFor(one, profileId));
  const entitlements = own.flatMap((subscription) => subscription.entitlements ?? []);
  const devices = own.flatMap((subscription) => subscription.playbackAllowedOn ?? []);
  const type = offer.subscriptionType || offer.contractType;

  if (isNamed(type, 'free')) return OPEN;
  if (offer.entitlement?.some((name) => entitlements.includes(name))) return OPEN;
  if (isNamed(type, SUBSCRIPTION_CONTENT_TYPE.TVOD)) return RENTED;
  if (devices.some((device) => isNamed(device, 'ios') || isNamed(device, 'android'))) {
    return NOT_UPGRADED;
  }
  return RESTRICTED;
}

/** Whether the current profile may play a title. What can't be checked is restricted. */
export function checkIfContentIsPaid(
  content: PaidContent,
  subscriptions: SubscriptionRecord[] | undefined,
  profileId: Id | undefined,
): ContentPaidStatus {
  try {
    return paidStatus(content, subscriptions ?? [], profileId);
  } catch {
    return RESTRICTED;
  }
}

/** What a viewer has to do for a title. Episodes are bought by the season. */
export type Access = 'play' | 'buyTitle' | 'buySeason' | 'subscribe' | 'upgrade';

/** The one answer to every play button. For a series it is about one of its episodes. */
export function accessTo(
  title: PaidContent,
  episode: PaidContent | undefined,
  subscriptions: SubscriptionRecord[] | undefined,
  profileId: Id | undefined,
): Access {
  const statusOf = (content: PaidContent) =>
    checkIfContentIsPaid(content, subscriptions, profileId);
  const { isRestricted, notUpgraded, isTvod } = statusOf(episode ?? title);
  if (episode && isTvod) return 'buySeason';
  if (statusOf(title).isTvod) return 'buyTitle';
  if (notUpgraded) return 'upgrade';
  return isRestricted ? 'subscribe' : 'play';
}
