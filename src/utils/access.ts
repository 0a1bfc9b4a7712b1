import { planType } from '#/constants/account';
import type { Offer, SubscriptionRecord } from '#/store/records';

interface ContentPaidStatus {
  /** The viewer has to buy a pack, or to rent the film or season. */
  isRestricted: boolean;
  /** Renting is the first offer for the film or season. Packs may include it, too. */
  isTvod: boolean;
  /** The viewer has a pack, but needs a better one. */
  notUpgraded: boolean;
}

export interface PaidContent {
  /** A pack or rental for any of them is enough. If the viewer has none, the first decides what they are offered. */
  offers?: Offer[];
}

const OPEN: ContentPaidStatus = { isRestricted: false, isTvod: false, notUpgraded: false };
const RESTRICTED: ContentPaidStatus = { ...OPEN, isRestricted: true };
const RENTED: ContentPaidStatus = { ...RESTRICTED, isTvod: true };
const NOT_UPGRADED: ContentPaidStatus = { ...OPEN, notUpgraded: true };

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

/** Returns what keeps a profile from playing `content`. All flags are false if the profile may play it. */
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

/** What the viewer has to do to watch a film or series. Episodes can only be bought as a whole season. */
export type Access = 'play' | 'buyTitle' | 'buySeason' | 'subscribe' | 'upgrade';

/** Decides what a play button does. If `title` is a series, `episode` is the episode that would play. */
export function accessTo(
  title: PaidContent,
  episode: PaidContent | undefined,
  subscriptions: SubscriptionRecord[] | undefined,
  profileId: string | undefined,
): Access {
  const statusOf = (content: PaidContent) =>
    checkIfContentIsPaid(content, subscriptions, profileId);
  // A viewer who has paid for the season doesn't have to buy the whole series.
  if (episode && isIncluded(episode, heldBy(profileId, subscriptions))) return 'play';
  const { isRestricted, notUpgraded, isTvod } = statusOf(episode ?? title);
  if (episode && isTvod) return 'buySeason';
  if (statusOf(title).isTvod) return 'buyTitle';
  if (notUpgraded) return 'upgrade';
  return isRestricted ? 'subscribe' : 'play';
}
