/*
 * Shows each profile with a tick if it may use the subscription or smart card from the route, and
 * turns a press into a change at the backend. `press` refuses or asks for confirmation, `change`
 * works out whom to add and remove, and `send` makes sure of the outcome. `named` is the page's
 * own copy of the item's profile list and moves on only after `send` succeeds, while `item` stays
 * as the route gave it. Deleting a smart card also goes through `send`, then leaves the page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { gaEvents, logGAEvent } from '#/analytics';
import {
  Avatar,
  askBefore,
  Button,
  COLORS,
  colors,
  GradientButton,
  Icon,
  normalize,
  quietFace,
  RowGroup,
  refusalToast,
  ScrollPage,
} from '#/components';
import { RowLine } from '#/components/rows/RowLine';
import { useText } from '#/localisation';
import { useAppNavigation, useRouteParams } from '#/navigation/params';
import { isRefusal } from '#/services/failures';
import {
  deleteSmartCardSubscription,
  fetchAllSubscribeDetails,
  renewSubscribeDetails,
  updateProfileSubscription,
} from '#/services/subscriptions';
import { useAppSelector } from '#/store';
import { selectProfileList } from '#/store/selectors';
import type { ProfileRecord, SubscriptionRecord } from '#/store/types';
import { isForAll, isUsableBy } from '#/utils/access';
import { nameOf } from './holdings';

/**
 * A smart card goes by its card number and anything else by its id. `send` uses this to find the
 * same item again in a newly fetched list.
 */
const keyOf = ({ smartCard, id }: SubscriptionRecord) => smartCard?.smartCard ?? id;

/** Lets the viewer choose which profiles may use a subscription or smart card. */
export function ManageProfiles() {
  const text = useText();
  const navigation = useAppNavigation();
  const profiles = useAppSelector(selectProfileList);
  const { purchasedItem: item = {} } = useRouteParams<'ManageProfile'>();
  const [named, setNamed] = useState(item.applicableProfiles ?? []);
  // Asks about the item with `named` in place of its original list, so that the answer follows the
  // changes made on this page.
  const isShared = isForAll({ ...item, applicableProfiles: named });
  // The profiles that get a tick. An item for all may name nobody, so every profile is filled in;
  // otherwise the named ones are the users.
  const users = isShared ? profiles.map(({ id }) => id) : named;
  const cardNumber = item.smartCard?.smartCard;

  /** If the response is lost, fetches the subscriptions to find out whether the backend has made the change. */
  async function send(request: Promise<unknown>, isMade: (now?: SubscriptionRecord) => boolean) {
    try {
      await request;
    } catch (failure) {
      // A refusal is passed on at once, without a look at the list. Only after other failures is
      // it open whether the change went through.
      if (isRefusal(failure)) throw failure;
      const holdings = await fetchAllSubscribeDetails();
      // `find` gives undefined when the item is gone, which `remove` takes as success and `change`
      // as failure. If the list doesn't show the change, the first failure goes on to the caller.
      if (!isMade(holdings.find((one) => keyOf(one) === keyOf(item)))) throw failure;
    }
    renewSubscribeDetails();
  }

  // `others` are the users without this profile; it matters only when the profile is being
  // removed.
  async function change({ id: profileId, profileName = 'N/A' }: ProfileRecord, others: string[]) {
    // Say a, b and c share a rental that names nobody. Pressing c makes `isAdded` false and
    // `changed` [a, b], so the request adds a and b and removes c. If `named` is [a, b] and the
    // rental isn't for all, pressing c sends only c to add and nothing to remove.
    const isAdded = !users.includes(profileId);
    const changed = isAdded ? [...users, profileId] : others;
    await send(
      updateProfileSubscription(
        cardNumber ? { smartCard: cardNumber } : { subscriptionId: `${item.id}` },
        {
          // The other users of a rental for all profiles have to be named now, or it would stay one for all.
          add: changed.filter((user) => !named.includes(user)),
          remove: isAdded ? [] : [profileId],
        },
      ),
      (now) => !!now && isUsableBy(now, profileId) === isAdded,
    );
    // Comes after `send`, so a failed change leaves the ticks as they were and logs no event.
    setNamed(changed);
    logGAEvent(gaEvents.PROFILE_SUBSCRIPTION_MAPPING, {
      action: isAdded ? 'add' : 'remove',
      profile: profileName,
      error: 'N/A',
    });
  }

  // Checks for the last user before asking, so that the viewer isn't made to confirm a change that
  // is then refused.
  function press(profile: ProfileRecord) {
    const others = users.filter((user) => user !== profile.id);
    // A rental that is taken from its last profile would be for all of them again.
    if (isForAll({ ...item, applicableProfiles: others })) {
      refusalToast(text('rental_needs_profile'));
      return;
    }
    askBefore(() => change(profile, others), {
      title: 'still_make_changes',
      description: 'adding_user',
    });
  }

  async function remove(smartCard: string) {
    // Here the change counts as made when the card is no longer in the list. If `send` throws, the
    // page stays open.
    await send(deleteSmartCardSubscription(smartCard), (now) => !now);
    navigation.goBack();
  }

  return (
    <ScrollPage title={nameOf(item)} contentStyle={styles.page}>
      <RowGroup title={text('all_profiles')}>
        {profiles.map((profile) => {
          const isUser = users.includes(profile.id);
          return (
            <Button
              key={profile.id}
              role="checkbox"
              aria-checked={isUser}
              onPress={() => press(profile)}
            >
              <RowLine
                label={profile.profileName ?? ''}
                value={isUser ? nameOf(item) : '-'}
                icon={<Avatar photo={profile.profilePhoto} size={normalize(44)} />}
              >
                <View style={[styles.tick, isUser && styles.ticked]}>
                  <Icon name="Check" size={normalize(18)} />
                </View>
              </RowLine>
            </Button>
          );
        })}
      </RowGroup>
      {cardNumber && (
        <GradientButton
          text={text('delete_smart_card')}
          colors={quietFace}
          onPress={() =>
            askBefore(() => remove(cardNumber), {
              title: 'want_to_delete_smartCard',
              description: cardNumber,
            })
          }
          style={styles.remove}
        />
      )}
    </ScrollPage>
  );
}

/**
 * Serves as width and height, and half of it as radius, which makes the tick's background a
 * circle.
 */
const TICK = normalize(30);

const styles = StyleSheet.create({
  page: { gap: normalize(24) },
  remove: { marginHorizontal: normalize(16) },
  tick: {
    width: TICK,
    height: TICK,
    borderRadius: TICK / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surfaceHigh,
  },
  ticked: { backgroundColor: COLORS.COLOR_3FBA9E },
});
