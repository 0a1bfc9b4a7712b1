/*
 * Shows promotions as a carousel of cards, each inset from the window's edges. A press goes to
 * `openPromotion` with the whole list, the rail and the host. The height is fixed and exported, so
 * the space for the rail can be known before a picture arrives.
 */
import { useWindowDimensions } from 'react-native';
import { Button, gridInset, normalize, PlaceHolderImage } from '#/components';
import { openPromotion } from '#/flows/openPromotion';
import platformFlags from '#/platform/flags';
import { Carousel } from './Carousel';
import { type RailProps, useRailHost } from './railHost';

const DOTS = normalize(20);
const TOP = normalize(20);
const CARD_HEIGHT = normalize(platformFlags.isTab ? 200 : 140);
/**
 * On a phone 20 + 140 + 20 = 180 units, on a tablet 240. The last part is free space below the
 * card.
 */
export const PROMOTION_HEIGHT = TOP + CARD_HEIGHT + DOTS;

export function PromotionalBanner({ rail, items }: RailProps) {
  const { width } = useWindowDimensions();
  const host = useRailHost();
  // The slide is as wide as the window: the card's width plus a `gridInset` margin on both sides.
  const size = { width: width - 2 * gridInset, height: CARD_HEIGHT };
  // A tablet's card must be more than four times as wide as it is high to get the large picture,
  // so a narrow tablet window still takes the small one.
  const isWide = platformFlags.isTab && size.width > size.height * 4;

  return (
    <Carousel
      key={width}
      items={items}
      width={width}
      height={PROMOTION_HEIGHT}
      autoScroll={rail.autoScroll}
      scrollingTime={rail.scrollingTime}
      renderSlide={(item, tabIndex) => (
        <Button
          aria-label={item.bannerTitle}
          tabIndex={tabIndex}
          onPress={() => openPromotion(item, items, rail, host)}
          style={{
            ...size,
            marginTop: TOP,
            marginHorizontal: gridInset,
            borderRadius: normalize(10),
            overflow: 'hidden',
          }}
        >
          <PlaceHolderImage
            source={{ uri: isWide ? item.largeScreenImageUrl : item.smallScreenImageUrl }}
            resizeMode="cover"
            bannerCard
            style={size}
          />
        </Button>
      )}
    />
  );
}
