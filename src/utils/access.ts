import { planType } from '#/constants/account';
import { V3_CONTENT_TYPE } from '#/constants/content';
import type { Offer, SubscriptionRecord } from '#/store/types';

export interface PaidContent {
  /** A pack or rental for any of them is enough. If the viewer has none, the first decides what they are offered. */
  offers?: Offer[];
}

/** A film, series or channel. For a series, `episode` is the one that would play. */
export interface PaidTitle extends PaidContent {
  contentType?: string;
  episode?: PaidContent;
}

/** A rental that names no profile is for all of them. */
export const isForAll = ({ applicableProfiles = [], pack, smartCard }: SubscriptionRecord) =>
  applicableProfiles.length === 0 && pack?.planType === planType.TVOD && !smartCard;

/** Televisions have no profiles: without a `profileId`, all subscriptions of the account can be used. */
export const isUsableBy = (subscription: SubscriptionRecord, profileId?: string) =>
  profileId === undefined ||
  isForAll(subscription) ||
  !!subscription.applicableProfiles?.includes(profileId);

/** Ignores `endDate`, because the device's clock may be wrong. */
export const isRunning = ({ state }: SubscriptionRecord) => state === 'ACTIVE';

const heldBy = (profileId: string | undefined, subscriptions: SubscriptionRecord[] = []) =>
  subscriptions.filter((one) => isRunning(one) && isUsableBy(one, profileId));

const isIncluded = ({ offers = [] }: PaidContent, held: SubscriptionRecord[]) =>
  offers
    .flatMap(({ entitlement = [] }) => entitlement)
    .some((name) => held.some(({ entitlements }) => entitlements?.includes(name)));

/** What the viewer has to do to watch a film or series. Episodes can only be bought as a whole season. */
export type Access = 'play' | 'buyTitle' | 'buySeason' | 'subscribe' | 'upgrade';

function accessWith(held: SubscriptionRecord[], content: PaidContent): Access {
  const [offer] = content.offers ?? [];
  if (!offer || offer.subscriptionType === 'FREE' || isIncluded(content, held)) return 'play';
  if (offer.subscriptionType === 'TVOD') return 'buyTitle';
  const devices = held.flatMap(({ playbackAllowedOn = [] }) => playbackAllowedOn);
  return devices.some((device) => /^(ios|android)$/i.test(device)) ? 'upgrade' : 'subscribe';
}

export function accessTo(
  title: PaidTitle,
  subscriptions: SubscriptionRecord[] | undefined,
  profileId: string | undefined,
): Access {
  const held = heldBy(profileId, subscriptions);
  const { episode } = title;
  const access = accessWith(held, title);
  if (!episode) {
    // Only seasons are for rent. The page of the series opens first, and asks once the viewer has chosen an episode.
    const isLater = access === 'buyTitle' && title.contentType === V3_CONTENT_TYPE.SERIES;
    return isLater ? 'play' : access;
  }
  // A viewer who has paid for the season doesn't have to buy the whole series.
  if (isIncluded(episode, held)) return 'play';
  const episodeAccess = accessWith(held, episode);
  if (episodeAccess === 'buyTitle') return 'buySeason';
  // Lists may lack the offers of episodes. The player finds them in the details of the episode, and asks again.
  return access === 'buyTitle' && episode.offers ? access : episodeAccess;
}
