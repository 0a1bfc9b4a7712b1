import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import { applyCustomToast, failureToast } from '#/components';
import { getText } from '#/localisation';
import { navigationRef, openPage } from '#/navigation/navigationRef';
import type { SubscriptionEntryParams } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { fetchSubscriptionDetails } from '#/services/subscriptions';
import { store } from '#/store';
import type { PackRecord } from '#/store/records';
import { selectSubscriber, selectSubscriptions } from '#/store/selectors';

/** Where the plans open: in the main stack, or above the page of a title or channel. */
export type SubscriptionRoute = 'NewSubscription' | 'NewSubscriptionFromDetail';

interface EntryOptions {
  subscriptionRoute?: SubscriptionRoute;
  /** Asks for particular packs. Without it the viewer's place decides. */
  query?: Record<string, string>;
}

/** Whoever comes for a title is offered what opens that title. */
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

const isHeld = (pack: PackRecord) =>
  !!selectSubscriptions(store.getState())?.some(
    (subscription) => subscription.state === 'ACTIVE' && subscription.pack?.id === pack.id,
  );

function reportChoice({ id, packExts, packDuration, packDurationUnit }: PackRecord) {
  const { customerId, name, dateOfBirth, phoneNumber, email } =
    selectSubscriber(store.getState()) ?? {};
  logGAEvent(gaEvents.SUBSCRIPTION_PACK_DETAIL, {
    pack_id: id,
    pack_label: packExts?.displayName ?? '',
    pack_duration: `${packDuration} ${packDurationUnit}`,
  });
  recordEvent(cleverTapEvents.SUBSCRIPTION_INITIATED, {
    'Subscriber ID': customerId,
    SubscriberName: name,
    Subscription_Type: 'Paid_Subscription',
    DateofBirth: dateOfBirth,
    MobileNumber: phoneNumber,
    Email: email,
  });
}

function openPacks(
  packs: PackRecord[],
  params: SubscriptionEntryParams,
  subscriptionRoute: SubscriptionRoute,
) {
  const [pack, ...others] = packs;
  if (!pack) {
    applyCustomToast(getText('no_packs_available'));
  } else if (others.length > 0) {
    openPage(subscriptionRoute, { ...params, prefetchedPacks: packs });
  } else if (isHeld(pack)) {
    applyCustomToast(getText('subscribed'));
  } else {
    reportChoice(pack);
    if (subscriptionRoute === routeNames.NEW_SUBSCRIPTION) {
      openPage(routeNames.SELECTED_PLAN, { ...params, selectedPlan: pack, singlePackOnly: true });
    } else {
      openPage(subscriptionRoute, {
        ...params,
        singlePackAutoSelect: true,
        prefetchedPacks: packs,
      });
    }
  }
}

let isAsking = false;

/**
 * The way into subscriptions from everything that has to be paid for. Packs are asked for once at a time: presses
 * while the answer is on its way are ignored. Never rejects; the viewer is told what went wrong.
 */
export async function handleSubscriptionEntryFlow(
  entry: SubscriptionEntryParams = {},
  { subscriptionRoute = routeNames.NEW_SUBSCRIPTION, query }: EntryOptions = {},
) {
  if (entry.name) {
    // The page where smart cards are added is still to come.
    applyCustomToast(getText('no_packs_available'));
    return;
  }
  if (isAsking) return;
  isAsking = true;
  const params = withTitle(entry);
  const currentPage = () => navigationRef.getCurrentRoute()?.key;
  const page = currentPage();
  try {
    const packs = await fetchSubscriptionDetails(query ?? packQuery(params));
    // Who has left the page meanwhile no longer wants them.
    if (currentPage() === page) openPacks(packs, params, subscriptionRoute);
  } catch (failure) {
    failureToast(failure);
  } finally {
    isAsking = false;
  }
}
