/*
 * Lists the viewer's subscriptions and smart cards in titled groups, where a row opens the page
 * that manages its profiles. `useHoldings` fetches the records, `sectionsOf` groups them and
 * `HoldingRow` draws each one. The list and the failure flag are kept apart, so when a later fetch
 * fails the page shows the failure above the rows it already has.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  colors,
  GradientButton,
  Icon,
  LoadFailure,
  normalize,
  PackBadge,
  quietFace,
  RowGroup,
  ScrollPage,
} from '#/components';
import { INACTIVE } from '#/constants/account';
import { handleSubscriptionEntryFlow } from '#/flows/subscription';
import { useText } from '#/localisation';
import { openPage } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { useLatest } from '#/services/fetching/latest';
import { useInFront } from '#/services/fetching/refresh';
import { fetchAllSubscribeDetails } from '#/services/subscriptions';
import { useAppSelector } from '#/store';
import { selectProfileList } from '#/store/selectors';
import type { SubscriptionRecord } from '#/store/types';
import { formatDay } from '#/utils/dates';
import { nameOf, sectionsOf, usersOf } from './holdings';
import { texts } from './texts';

/**
 * `holdings` is undefined until a first fetch succeeds. The page relies on this to tell "not known
 * yet" from an empty list, which means that the viewer has nothing.
 */
function useHoldings() {
  const latest = useLatest();
  const [holdings, setHoldings] = useState<SubscriptionRecord[]>();
  const [hasFailed, setFailed] = useState(false);
  const refresh = useCallback(() => {
    // Takes the failure notice away while the new try runs. If there is no list yet, this also
    // makes the page busy again.
    setFailed(false);
    latest(fetchAllSubscribeDetails()).then(setHoldings, () => setFailed(true));
  }, [latest]);
  // Nothing else in this hook starts a fetch; without this the page would stay busy. `refresh` is
  // memoised so that it gets the same function on each render for as long as `latest` is the same.
  useInFront(refresh);
  return { holdings, hasFailed, refresh };
}

export function ManageSubscription() {
  const text = useText();
  const { holdings, hasFailed, refresh } = useHoldings();
  // Dropping empty groups avoids bare titles and lets a length of 0 mean that there is nothing to
  // list. It is also 0 before the first answer, which is why the "nothing found" text checks
  // `holdings` too.
  const sections = sectionsOf(holdings ?? []).filter(({ items }) => items.length > 0);
  const addCard = () =>
    handleSubscriptionEntryFlow({ addsSmartCard: true, source: 'manage_card_subscription' });

  // On a first load only the busy state shows, and if that load fails, only the retry. Once a list
  // has arrived, even an empty one, the note and the button to add a card appear below it.
  return (
    <ScrollPage
      title={text('manage_subscription')}
      isBusy={!holdings && !hasFailed}
      contentStyle={styles.page}
    >
      {hasFailed && <LoadFailure onRetry={refresh} />}
      {holdings && sections.length === 0 && (
        <Text style={[texts.quiet, styles.inset]}>{text('no_subscription_found')}</Text>
      )}
      {sections.map(({ title, items }) => (
        <RowGroup key={title} title={text(title)}>
          {items.map((item) => (
            <HoldingRow key={item.id ?? nameOf(item)} item={item} />
          ))}
        </RowGroup>
      ))}
      {holdings && (
        <View style={styles.inset}>
          <Text style={texts.quiet}>
            <Text style={texts.strong}>{text('note')} </Text>
            {text('grant_access')}
          </Text>
          <Text style={texts.plain}>{text('add_new_card')}</Text>
          <GradientButton text={text('add_now')} colors={quietFace} onPress={addCard} />
        </View>
      )}
    </ScrollPage>
  );
}

/**
 * The whole record travels as a route parameter, and `ManageProfiles` starts from it instead of
 * fetching the item. A smart card's badge gets no colour, even if its pack has one, and an end
 * date that can't be formatted shows as "-".
 */
function HoldingRow({ item }: { item: SubscriptionRecord }) {
  const text = useText();
  const profiles = useAppSelector(selectProfileList);
  const { smartCard, pack, state, endDate } = item;
  return (
    <Button
      onPress={() => openPage(routeNames.MANAGE_PROFILE, { purchasedItem: item })}
      style={styles.row}
    >
      <Icon name={smartCard ? 'Card' : 'Crown'} />
      <View style={styles.texts}>
        <View style={styles.name}>
          <PackBadge
            name={nameOf(item)}
            colour={smartCard ? undefined : pack?.packExts?.colourCode}
          />
          {state === INACTIVE && (
            <Text style={[texts.plain, styles.expired]}>{text('expired')}</Text>
          )}
        </View>
        <Text style={texts.plain}>{usersOf(item, profiles, text)}</Text>
        <Text style={texts.quiet}>{text('valid_till', { day: formatDay(endDate) ?? '-' })}</Text>
      </View>
      <Icon name="ChevronRight" size={normalize(20)} color={colors.textMuted} />
    </Button>
  );
}

/**
 * Each row draws its own line along the top, and the side margins are on the row itself, so the
 * line is inset together with the content.
 */
const styles = StyleSheet.create({
  page: { gap: normalize(24) },
  inset: { gap: normalize(12), marginHorizontal: normalize(16) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(14),
    marginHorizontal: normalize(16),
    paddingVertical: normalize(14),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.lineStrong,
  },
  texts: { flex: 1, gap: normalize(4) },
  name: { flexDirection: 'row', alignItems: 'center', gap: normalize(8) },
  expired: { color: colors.dangerText },
});
