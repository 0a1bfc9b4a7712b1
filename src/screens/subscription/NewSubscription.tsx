/*
 * Offers two ways to get access: choosing a pack and going on to its plan page, or linking a smart
 * card by its number. `tab` decides both the form in the page and the button in the footer. The
 * packs, the choice among them and the card number are held by hooks in `NewSubscription`, above
 * the tabs, so they outlast a switch between them. `returnParams` says what the viewer wanted to
 * open and is handed on along either way.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import { GradientButton, Loader, LoadFailure, normalize, TabBar } from '#/components';
import { OtpModal } from '#/components/otp';
import { openWanted, recordSubscriptionInitiated } from '#/flows/subscription';
import { useText } from '#/localisation';
import { openPage } from '#/navigation/navigationRef';
import { useAppNavigation, useRouteParams } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { useFetched } from '#/services/fetching/fetched';
import { subscriberId } from '#/services/session';
import { fetchSubscriptionDetails } from '#/services/subscriptions';
import type { PackRecord } from '#/store/types';
import { PackChoice, SubscribeButton, usePackChoice } from './PackChoice';
import { PurchasePage } from './PurchasePage';
import { SmartCardNumberInput } from './SmartCardNumberInput';
import { texts } from './texts';
import { useSmartCard } from './useSmartCard';
import { WatchOrBuy } from './WatchOrBuy';

const reportVisit = (event: string) => recordEvent(event, { 'Subscriber ID': subscriberId() });

/**
 * The keys are what `tab` is compared with further down, so both have to change together. The
 * titles are text keys, translated only when the bar is drawn.
 */
const tabs = [
  { key: 'packs', title: 'subscription_packages' },
  { key: 'card', title: 'smart_card' },
];

function useOfferedPacks() {
  const { prefetchedPacks, contentId, contentType, tvodSource } =
    useRouteParams<'NewSubscription'>();
  // Packs handed over by the former page save a request; an empty list counts as none. Without a
  // `contentId` the general offer is fetched, otherwise the packs for that content.
  return useFetched(async () => {
    if (prefetchedPacks?.length) return prefetchedPacks;
    if (!contentId) return fetchSubscriptionDetails();
    // The type is sent in capitals, "movie" as "MOVIE", and as an empty string when the route has
    // none.
    const type = contentType?.toUpperCase() ?? '';
    return fetchSubscriptionDetails({ contentId, contentType: type, source: tvodSource ?? '' });
  });
}

export function NewSubscription() {
  const text = useText();
  const navigation = useAppNavigation();
  const { addsSmartCard, source, contentId, returnParams } = useRouteParams<'NewSubscription'>();
  // The route only sets the tab to begin with. With a `contentId` the tab bar is hidden, so the
  // page stays on this one.
  const [tab, setTab] = useState(addsSmartCard ? 'card' : 'packs');
  const { answer: packs, hasFailed, reload } = useOfferedPacks();
  const choice = usePackChoice(packs);
  const smartCard = useSmartCard(() => openWanted(returnParams));

  // Runs on opening and after each switch of tabs. Going from packs to card and back records the
  // first event three times, but the second only twice, since that one is for the packs tab.
  useEffect(() => {
    reportVisit(cleverTapEvents.SUBSCRIPTION_SCREEN_VIEWED);
    if (tab === 'packs') logGAEvent(gaEvents.SUBSCRIPTION_PAGE_VIEWED, { source: source ?? '' });
  }, [tab, source]);

  // The exit event belongs to closing the page; going on to a plan through `subscribe` doesn't
  // record it.
  const close = () => {
    reportVisit(cleverTapEvents.SUBSCRIPTION_SCREEN_OUT);
    navigation.goBack();
  };

  const subscribe = (selectedPlan: PackRecord) => {
    recordSubscriptionInitiated();
    openPage(routeNames.SELECTED_PLAN, { selectedPlan, returnParams });
  };

  // The card tab is tested first, so a slow or failed fetch of packs doesn't block the card form.
  // For packs the order is failure, loading, list, then the empty notice. In the footer `!!` turns
  // a length of 0 into false, because React would render a bare 0, which React Native doesn't
  // accept outside a `Text`.
  return (
    <PurchasePage
      onClose={close}
      footer={
        tab === 'card' ? (
          <GradientButton
            text={text('add_smartCard')}
            loading={smartCard.isBusy}
            disabled={!smartCard.isComplete || smartCard.isBusy}
            onPress={smartCard.link}
          />
        ) : (
          !!packs?.length && (
            <WatchOrBuy wanted={returnParams}>
              <SubscribeButton pack={choice.chosen} wanted={returnParams} onPress={subscribe} />
            </WatchOrBuy>
          )
        )
      }
    >
      <View style={styles.heading}>
        <Text role="heading" style={texts.title}>
          {text('choose_your_option')}
        </Text>
        <Text style={texts.quiet}>
          {text(contentId ? 'tvod_description' : 'description_subscription')}
        </Text>
      </View>
      {!contentId && (
        <TabBar
          tabs={tabs.map(({ key, title }) => ({ key, title: text(title) }))}
          selected={tab}
          onSelect={setTab}
        />
      )}
      {tab === 'card' ? (
        <SmartCardNumberInput
          value={smartCard.number}
          onChange={smartCard.setNumber}
          onSubmit={smartCard.link}
        />
      ) : hasFailed ? (
        <LoadFailure onRetry={reload} />
      ) : !packs ? (
        <Loader overlay={false} />
      ) : packs.length > 0 ? (
        <PackChoice choice={choice} />
      ) : (
        <View style={styles.heading}>
          <Text style={texts.strong}>{text('no_packs_available')}</Text>
          <Text style={texts.quiet}>{text('no_packs_message')}</Text>
        </View>
      )}
      <OtpModal {...smartCard.otpSheet} />
    </PurchasePage>
  );
}

const styles = StyleSheet.create({ heading: { gap: normalize(4) } });
