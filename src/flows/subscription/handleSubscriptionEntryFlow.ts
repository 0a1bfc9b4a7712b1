import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import { applyCustomToast, failureToast } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { getText } from '#/localisation';
import { navigationRef, openPage } from '#/navigation/navigationRef';
import type { SubscriptionEntryParams, WantedTitle } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { fetchContentData } from '#/services/content';
import { contentType } from '#/services/readers/contentType';
import { fetchSubscriptionDetails } from '#/services/subscriptions';
import { store } from '#/store';
import { selectCurrentProfile, selectSubscriber } from '#/store/selectors';
import type { PackRecord } from '#/store/types';
import { findAccess } from './findAccess';
import { linkAdvice, selectIsHeld, selectIsHeldByOthers } from './held';
import { watchPaidElsewhere } from './openWanted';

interface EntryOptions {
  /**
   * Requests particular packs. Without `query`, the current page and the film or series decide which packs are offered.
   */
  query?: Record<string, string>;
}

/** Replaces a missing `contentId` with that of the film or series that the viewer wants to watch. */
function withTitle(params: SubscriptionEntryParams): SubscriptionEntryParams {
  const { contentId, contentType, returnParams, tvodSource, source } = params;
  if (contentId || !returnParams?.contentId) return params;
  return {
    ...params,
    contentId: returnParams.contentId,
    contentType: contentType || returnParams.contentType,
    tvodSource: tvodSource || source,
  };
}

function packQuery({ tvodSource, source, contentId, contentType }: SubscriptionEntryParams) {
  const place = tvodSource || source || '';
  if (place !== 'home' && place !== 'content_detail') return { source: place };
  if (!contentId) return {};
  return { contentId, contentType: contentType?.toUpperCase() ?? '', source: tvodSource ?? '' };
}

export function recordSubscriptionInitiated(
  type: 'Paid_Subscription' | 'SmartCard_Subscription' = 'Paid_Subscription',
) {
  const { customerId, name, dateOfBirth, phoneNumber, email } =
    selectSubscriber(store.getState()) ?? {};
  recordEvent(cleverTapEvents.SUBSCRIPTION_INITIATED, {
    'Subscriber ID': customerId,
    SubscriberName: name,
    Subscription_Type: type,
    DateofBirth: dateOfBirth,
    MobileNumber: phoneNumber,
    Email: email,
  });
}

export function reportPack({ id, packExts, packDuration, packDurationUnit }: PackRecord) {
  logGAEvent(gaEvents.SUBSCRIPTION_PACK_DETAIL, {
    pack_id: id,
    pack_label: packExts?.displayName,
    pack_duration: `${packDuration} ${packDurationUnit}`,
  });
}

function openPacks(packs: PackRecord[], params: SubscriptionEntryParams) {
  const [pack, ...others] = packs;
  const state = store.getState();
  if (!pack) {
    applyCustomToast(getText('no_packs_available'));
  } else if (others.length > 0) {
    openPage(routeNames.NEW_SUBSCRIPTION, { ...params, prefetchedPacks: packs });
  } else if (selectIsHeld(pack)(state)) {
    const isForOthers = selectIsHeldByOthers(pack)(state);
    const advice = isForOthers ? linkAdvice(getText, selectCurrentProfile(state)) : undefined;
    applyCustomToast(getText('subscribed'), advice);
  } else {
    reportPack(pack);
    recordSubscriptionInitiated();
    const { returnParams } = params;
    openPage(routeNames.SELECTED_PLAN, { selectedPlan: pack, returnParams, singlePackOnly: true });
  }
}

/** A banner's link may name a film for rent. Its details say what else gives access to it, such as a pack. */
async function findWanted({
  returnParams,
  contentId,
  contentType: kind,
}: SubscriptionEntryParams): Promise<WantedTitle | undefined> {
  const type = contentType(kind);
  if (returnParams || !contentId || type !== V3_CONTENT_TYPE.MOVIE) return returnParams;
  const { offers } = await fetchContentData({ contentId, contentType: type });
  return { contentId, contentType: type, offers };
}

async function findWantedAccess(entry: SubscriptionEntryParams) {
  const wanted = await findWanted(entry);
  return { wanted, access: wanted && (await findAccess(wanted)) };
}

/** The page for which packs are being fetched. Meanwhile, further calls from this page are ignored. */
let asking: { page?: string } | undefined;

/**
 * Opens the packs that the viewer can buy: a list, or the page of the pack if there is only one. If another device has
 * paid for the wanted title meanwhile, plays it. Never rejects: the viewer sees a message if something fails.
 */
export async function handleSubscriptionEntryFlow(
  entry: SubscriptionEntryParams = {},
  { query }: EntryOptions = {},
) {
  if (entry.addsSmartCard) {
    openPage(routeNames.NEW_SUBSCRIPTION, entry);
    return;
  }
  const currentPage = () => navigationRef.getCurrentRoute()?.key;
  const page = currentPage();
  if (asking && asking.page === page) return;
  const own = { page };
  asking = own;
  const params = withTitle(entry);
  try {
    const [packs, { wanted, access }] = await Promise.all([
      fetchSubscriptionDetails(query ?? packQuery(params)),
      findWantedAccess(entry),
    ]);
    if (currentPage() !== page) return;
    if (access === 'play') await watchPaidElsewhere(wanted);
    else openPacks(packs, { ...params, returnParams: wanted });
  } catch (failure) {
    failureToast(failure);
  } finally {
    if (asking === own) asking = undefined;
  }
}
