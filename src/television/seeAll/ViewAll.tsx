/*
 * Shows the items of one rail as a page with a title, a grid and, for some rails, buttons that
 * change the order. The rail comes from the route parameters and the chosen order is state of
 * `ViewAll`. Both go down to `Items`, where `useRailItems` turns them into the pager that feeds
 * the grid.
 */
import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type CardRail, normalize, normalizeHeight } from '#/components';
import { TvButton } from '#/components/television';
import { RAIL_TYPES_V3, SEE_ALL_FILTERS } from '#/constants/rails';
import { useRailItems } from '#/flows/rails/useRailItems';
import { useText } from '#/localisation';
import { useRouteParams } from '#/navigation/params';
import { ItemGrid } from '../parts/ItemGrid';
import { Page } from '../parts/Page';
import { PageTitle } from '../parts/PageText';
import { edge, pageLeft } from '../parts/sizes';

/**
 * Pairs the value that is passed on as `sortBy` with the text key of its button. The buttons
 * appear in this order.
 */
const orders = [
  { sortBy: SEE_ALL_FILTERS.RECOMMENDED, name: 'recommended' },
  { sortBy: SEE_ALL_FILTERS.POPULAR, name: 'popular' },
  { sortBy: SEE_ALL_FILTERS.NEWEST, name: 'newest' },
  { sortBy: SEE_ALL_FILTERS.A_TO_Z, name: 'a_to_z' },
];

type ItemsProps = { focusId: string; rail: CardRail; sortBy: string };

/**
 * The hook is called here and not in `ViewAll`, so that `key={sortBy}` can remount it together
 * with the grid. A new order then starts from fresh state, while the header and its buttons stay
 * mounted.
 */
const Items = ({ focusId, rail, sortBy }: ItemsProps) => (
  <ItemGrid
    focusId={focusId}
    rail={rail}
    pager={useRailItems(rail, sortBy)}
    // A `CHANNEL_RAIL` is only a schedule: most of its programmes haven't begun yet and can't be played.
    isInert={rail.railType === RAIL_TYPES_V3.CHANNEL_RAIL}
  />
);

/** The viewer can change the order only in rails of type `RAIL`, because the backend can't sort the items of others. */
export function ViewAll() {
  const text = useText();
  // The grid gets this id as it is, and the page begins at the id with `-0` added, so both must
  // keep the same base.
  const id = useId();
  const rail = useRouteParams<'moreItemsSection'>();
  // Rails without order buttons keep this first value, because only the buttons call `setSortBy`.
  const [sortBy, setSortBy] = useState<string>(SEE_ALL_FILTERS.RECOMMENDED);
  return (
    <Page begin={`${id}-0`}>
      <View style={styles.header}>
        <PageTitle>{rail.title}</PageTitle>
        {rail.railType === RAIL_TYPES_V3.RAIL && (
          <View style={styles.orders}>
            {orders.map((order) => (
              <TvButton
                key={order.sortBy}
                buttonText={text(order.name)}
                selected={order.sortBy === sortBy}
                onPress={() => setSortBy(order.sortBy)}
              />
            ))}
          </View>
        )}
      </View>
      <Items key={sortBy} focusId={id} rail={rail} sortBy={sortBy} />
    </Page>
  );
}

const styles = StyleSheet.create({
  header: {
    marginLeft: pageLeft,
    paddingTop: edge.y,
    paddingBottom: normalizeHeight(24),
    gap: normalizeHeight(24),
  },
  orders: { flexDirection: 'row', gap: normalize(20) },
});
