/*
 * Collects the values that accompany every analytics event: the time, the device, the viewer and
 * the subscription. `currentFacts` reads them from the store, and two builders map them to the key
 * names of app analytics and of engagement analytics. Nothing is cached, so an event describes the
 * state at the moment it is reported. Facts that the store lacks stay in the result as undefined:
 * `recordEvent` filters them out, while `logGAEvent` passes them on.
 */
import dayjs from 'dayjs';
import { deviceInfo } from '#/platform/deviceInfo';
import platformFlags from '#/platform/flags';
import { store } from '#/store';
import {
  selectConfig,
  selectCurrentProfile,
  selectSelectedLanguage,
  selectSubscriber,
  selectSubscriptions,
} from '#/store/selectors';
import { isRunning } from '#/utils/access';

/**
 * Takes one state and one `now` for all facts, so that they fit together. With two clock readings
 * around midnight, an event could combine the old date with the time 00:00:00.
 */
function currentFacts() {
  const state = store.getState();
  // With an empty list, `some` gives false and the pack and the smart card become undefined, so a
  // viewer without subscriptions needs no special case.
  const subscriptions = selectSubscriptions(state) ?? [];
  // The three subscription facts can come from different entries. Given an ended pack A without a
  // card, a running pack B with card 7 and a pack C without a card, `isSubscribed` is true because
  // of B, `subscription` is A, and `smartCard` is 7, because the search runs from the end and
  // skips C.
  return {
    now: dayjs(),
    subscriber: selectSubscriber(state),
    profile: selectCurrentProfile(state),
    isSubscribed: subscriptions.some(isRunning),
    subscription: subscriptions[0],
    smartCard: subscriptions.findLast(({ smartCard }) => smartCard)?.smartCard?.smartCard,
    language: selectSelectedLanguage(state),
    country: selectConfig(state)?.countryCode,
  };
}

/**
 * `logGAEvent` spreads the caller's parameters over these, so a caller who wants to replace one
 * has to use exactly the same key.
 */
export function gaCommonParams() {
  const facts = currentFacts();
  return {
    APP_VERSION: deviceInfo.appVersion,
    DATE: facts.now.format('YYYY-MM-DD'),
    TIME: facts.now.format('HH:mm:ss'),
    DEVICE_MODEL: deviceInfo.model,
    PLATFORM: platformFlags.platform,
    SUBSCRIBED: facts.isSubscribed ? 'Yes' : 'No',
    PACK_NAME: facts.subscription?.pack?.name,
    PACK_END_DATE: facts.subscription?.endDate,
    PACK_STATUS: facts.subscription?.state,
    SUBSCRIBER_ID: facts.subscriber?.customerId,
    SUBSCRIBER_NAME: facts.subscriber?.name,
    APP_LANGUAGE: facts.language,
    PROFILE_NAME: facts.profile?.profileName,
    SMART_CARD: facts.smartCard,
    COUNTRY: facts.country,
  };
}

/**
 * The keys don't follow one pattern, for example "Profile Name" but `SubscriberName`. A caller's
 * property replaces a common one only if the spelling matches, otherwise the event carries both.
 */
export function engagementCommonProperties() {
  const facts = currentFacts();
  return {
    Date: facts.now.format('YYYY-MM-DD'),
    Time: facts.now.format('HH:mm:ss'),
    Platform: platformFlags.platform,
    Device: deviceInfo.model,
    'App Version': deviceInfo.appVersion,
    'Profile Name': facts.profile?.profileName,
    'Subscriber ID': facts.subscriber?.customerId,
    SubscriberName: facts.subscriber?.name,
    DateofBirth: facts.subscriber?.dateOfBirth,
    'Pack Name': facts.subscription?.pack?.name,
    'Pack End Date': facts.subscription?.endDate,
    'Pack Status': facts.subscription?.state,
    Subscribed: facts.isSubscribed ? 'Yes' : 'No',
    SmartCardNumber: facts.smartCard,
    'App Language': facts.language,
    Country: facts.country,
  };
}

/**
 * Kept apart from the common properties so that `recordEvent` can leave it out when
 * `withOperatorFlag` is false. Without a smart card the value is "No" rather than undefined, so it
 * survives the filter for empty values. It must remain a function, because a plain object would
 * fix the answer at the time of import.
 */
export const operatorProperty = () => ({
  'Mivo Customer': currentFacts().smartCard ? 'Yes' : 'No',
});
