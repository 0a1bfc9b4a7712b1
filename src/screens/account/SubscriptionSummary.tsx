/*
 * Turns the subscriptions in the store into a card for the current profile and, where needed, a
 * way to get a plan or advice on whom to ask. Two questions are answered separately: which record
 * this profile can use, and whether the account has a running plan at all. The first selects the
 * card, the second chooses between the buttons and the advice. That is why a rental can appear
 * together with either of them, and why an ended plan is shown above the buttons.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  COLORS,
  colors,
  GradientButton,
  Icon,
  normalize,
  PackBadge,
  quietFace,
  typography,
} from '#/components';
import { INACTIVE, planType } from '#/constants/account';
import { durationOf, handleSubscriptionEntryFlow, linkAdvice, priceOf } from '#/flows/subscription';
import { useText } from '#/localisation';
import { useOneCall } from '#/services/fetching/oneCall';
import { useAppSelector } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';
import type { SubscriptionRecord } from '#/store/types';
import { isUsableBy } from '#/utils/access';
import { formatDay } from '#/utils/dates';
import { unbroken } from '#/utils/text';

/**
 * A record without a pack is no rental, so it is treated like a plan.
 */
const isRental = ({ pack }: SubscriptionRecord) => pack?.planType === planType.TVOD;

/** Sort order: active packs and smart cards, then active rentals, then ended subscriptions. */
const rankOf = (one: SubscriptionRecord) =>
  (one.state === INACTIVE ? 2 : 0) + (isRental(one) ? 1 : 0);

/** Shows the profile's plan, smart card or rental. Without an active plan or card, also offers to get one. */
export function SubscriptionSummary() {
  const text = useText();
  const profile = useAppSelector(selectCurrentProfile);
  const details = useAppSelector(({ home }) => home.userSubscriptionDetails);

  // Without this, subscribers would see the "Subscribe" button until their subscriptions are loaded.
  if (!details) return null;
  const { subscriptions, subscriptionActive } = details;
  // Only `INACTIVE` counts as ended. A record with another state, or with none, is still running.
  const running = subscriptions.filter(({ state }) => state !== INACTIVE);
  // Rentals are left out because renting a film doesn't give the account a plan: with one running
  // rental and nothing else, this is empty and the buttons stay.
  const packs = running.filter((one) => !isRental(one));
  // `subscriptionActive` is also true for rentals, so it only counts if no subscription is listed as running. Then it
  // means one of another profile.
  const hasPack = running.length > 0 ? packs.length > 0 : !!subscriptionActive;
  // Looks only at running plans. If the sole plan belongs to profile 12 and the current profile is
  // 13, the account has a pack that isn't linked, so the advice appears instead of the buttons.
  const isLinked = packs.some((one) => isUsableBy(one, profile?.profileId));
  // Takes the best record, or undefined if the profile can use none. Running plans rank 0, running
  // rentals 1, ended plans 2 and ended rentals 3; equal ranks keep the order of the list. `filter`
  // must come before `sort`, which works in place and would otherwise reorder the array held by
  // the store.
  const [subscription] = subscriptions
    .filter((one) => isUsableBy(one, profile?.profileId))
    .sort((one, other) => rankOf(one) - rankOf(other));
  // The last two parts exclude each other, as both depend on `hasPack`. The card is independent of
  // them.
  return (
    <>
      {subscription && <Held subscription={subscription} />}
      {!hasPack && <WaysToWatch />}
      {hasPack && !isLinked && (
        <Text style={[styles.card, styles.text]}>{linkAdvice(text, profile)}</Text>
      )}
    </>
  );
}

/**
 * Smart cards have a card of their own, without price, end date or a way to collapse it.
 */
const Held = ({ subscription }: { subscription: SubscriptionRecord }) =>
  subscription.type === 'DTH' ? (
    <SmartCard smartCard={subscription.smartCard} />
  ) : (
    <HeldPack subscription={subscription} />
  );

function WaysToWatch() {
  const text = useText();
  const { run, isBusy } = useOneCall();
  // Both buttons enter the same flow through the same `run`; the flag tells which was pressed.
  // `isBusy` appears as the loading state of the subscribe button.
  const enter = (addsSmartCard: boolean) =>
    run(() => handleSubscriptionEntryFlow({ addsSmartCard, source: 'settings_header' }));
  return (
    <View style={styles.line}>
      <GradientButton
        text={text('Add_smart_card')}
        colors={quietFace}
        onPress={() => enter(true)}
        style={styles.way}
      />
      <Text style={styles.text}>{text('or')}</Text>
      <GradientButton
        text={text('subscribe')}
        loading={isBusy}
        onPress={() => enter(false)}
        style={styles.way}
      />
    </View>
  );
}

/**
 * Number and pack name fall back to the "NA" text separately, so a record with only one of them
 * still shows it.
 */
function SmartCard({ smartCard }: Pick<SubscriptionRecord, 'smartCard'>) {
  const text = useText();
  return (
    <View style={styles.card}>
      <PackBadge name={text('smart_cards')} colour={COLORS.COLOR_C9D0E7} />
      <Text style={styles.strong}>{smartCard?.smartCard ?? text('NA')}</Text>
      <Text style={styles.text}>{smartCard?.packName ?? text('NA')}</Text>
    </View>
  );
}

function HeldPack({ subscription }: { subscription: SubscriptionRecord }) {
  const text = useText();
  // Kept by the component, so a collapsed card stays collapsed when the store gets new details
  // while the card remains on screen.
  const [isExpanded, setExpanded] = useState(true);
  // The empty pack lets the lines below read its fields even if the record has none.
  const { pack = {}, state, endDate } = subscription;
  // A missing duration counts as 1, and then only the unit is written: `MONTH` gives "per Month".
  // With a duration of 3, `durationOf` writes the number too: "per 3 Months".
  const { packDuration = 1, packDurationUnit } = pack;
  const hasEnded = state === INACTIVE;
  // Rentals show their price without a period, since it is paid once, and without a channel count.
  // They also keep the neutral heading while they run.
  const isPack = !isRental(subscription);
  const { displayName, colourCode = COLORS.COLOR_C9D0E7 } = pack.packExts ?? {};
  return (
    <View style={styles.card}>
      <Button
        aria-expanded={isExpanded}
        onPress={() => setExpanded(!isExpanded)}
        style={styles.line}
      >
        <Text style={styles.strong}>
          {text(isPack && !hasEnded ? 'You_have_subscription' : 'Subscription')}
        </Text>
        <View style={styles.toggle}>
          <Text style={styles.text}>{text(isExpanded ? 'hide' : 'show')}</Text>
          <Icon name={isExpanded ? 'ChevronUp' : 'ChevronDown'} size={normalize(18)} />
        </View>
      </Button>
      {isExpanded && (
        <>
          <View style={[styles.line, styles.facts]}>
            <PackBadge name={displayName ?? text('NA')} colour={colourCode} />
            {hasEnded ? (
              <Text style={[styles.text, styles.expired]}>{text('expired')}</Text>
            ) : (
              <Text style={styles.text}>
                {text('valid_Till', { day: unbroken(formatDay(endDate) ?? '-') })}
              </Text>
            )}
          </View>
          <View style={[styles.line, styles.facts]}>
            <View>
              <Text style={styles.price}>{priceOf(pack)}</Text>
              {isPack && (
                <Text style={styles.text}>
                  {text('per')}{' '}
                  {packDuration > 1
                    ? durationOf(pack, text)
                    : text(packDurationUnit?.toLowerCase())}
                </Text>
              )}
            </View>
            {isPack && (
              <View>
                <Text style={styles.text}>{text('includes')}</Text>
                <Text style={styles.strong}>
                  {text('counted_unit', {
                    count: pack.channelCount ?? 0,
                    unit: text('subscription_includes_text'),
                  })}
                </Text>
              </View>
            )}
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: normalize(12),
    padding: normalize(16),
    borderWidth: 1,
    borderColor: COLORS.COLOR_53687A,
    borderRadius: normalize(12),
    backgroundColor: colors.surfaceLow,
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: normalize(12),
  },
  /** Large letters don't fit into one line. */
  facts: { flexWrap: 'wrap' },
  way: { flex: 1 },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: normalize(4) },
  text: typography.paragraph,
  strong: typography.strong,
  price: typography.title,
  expired: { color: colors.dangerText },
});
