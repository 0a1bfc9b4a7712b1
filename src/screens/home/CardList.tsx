/*
 * Shows a rail as a heading above a sideways strip of cards. Presses on a card go to the `open`
 * function of the rail host, while the heading leads to the full list if `seeAllFlag` is set.
 */
import { View } from 'react-native';
import { Card, cardSizeOf } from '#/components';
import { RAIL_TYPES_V3 } from '#/constants/rails';
import { openSeeAll } from '#/flows/rails/openSeeAll';
import { railKindOf } from '#/flows/rails/railKinds';
import { ForgetButton } from './ForgetButton';
import { RailHeadingRow } from './RailHeadingRow';
import { type RailProps, useRailHost } from './railHost';
import { Strip } from './Strip';

export function CardList({ rail, items, seeAllFlag, content }: RailProps) {
  const { open } = useRailHost();
  return (
    <>
      <RailHeadingRow
        title={rail.title}
        onMoreClick={seeAllFlag ? () => openSeeAll(rail, items) : undefined}
      />
      <Strip
        items={items}
        itemWidth={cardSizeOf(rail).width}
        content={content}
        newestFirst={railKindOf(rail).followsViewer}
        renderItem={(item) => {
          const card = <Card rail={rail} item={item} onPress={open} />;
          // Only this rail type gets a button to forget an item. The wrapping `View` keeps card
          // and button together as one strip item.
          if (rail.railType !== RAIL_TYPES_V3.CONTINUE_WATCHING) return card;
          return (
            <View>
              {card}
              <ForgetButton item={item} />
            </View>
          );
        }}
      />
    </>
  );
}
