import { useWindowDimensions } from 'react-native';
import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import { Button, gridInset, normalize, PlaceHolderImage } from '#/components';
import { RAIL_TYPES_V3, REDIRECTION_TYPE } from '#/constants/rails';
import { openBannerLink } from '#/flows/openContent';
import { openSeeAll } from '#/flows/openSeeAll';
import platformFlags from '#/platform/flags';
import type { RailItem, RailRecord } from '#/services/pages';
import { Carousel } from './Carousel';
import { type RailHost, type RailProps, useRailHost } from './railHost';

const DOTS = normalize(20);
const TOP = normalize(20);
const CARD_HEIGHT = normalize(platformFlags.isTab ? 200 : 140);
export const PROMOTION_HEIGHT = TOP + CARD_HEIGHT + DOTS;

function follow(item: RailItem, items: RailItem[], rail: RailRecord, { open, opener }: RailHost) {
  const { id, contentType, bannerTitle, redirectionType } = item;
  recordEvent(cleverTapEvents.PROMOTIONAL_BANNER, { Name: bannerTitle, RailItemId: id });
  logGAEvent(gaEvents.HOME_PROMO_CLICK, { promo_banner_title: bannerTitle, promo_banner_id: id });
  if (redirectionType !== REDIRECTION_TYPE.IN_APP) openBannerLink(item, opener);
  // As titles of a usual rail, among which seasons and episodes stand for their series.
  else if (items.length > 1) openSeeAll({ ...rail, railType: RAIL_TYPES_V3.RAIL }, items);
  else open({ id, contentType, carousalPressed: true });
}

/** Wide pictures that each lead somewhere. */
export function PromotionalBanner({ rail, items }: RailProps) {
  const { width } = useWindowDimensions();
  const host = useRailHost();
  const banners = items as RailItem[];
  const size = { width: width - 2 * gridInset, height: CARD_HEIGHT };
  const isWide = platformFlags.isTab && size.width > size.height * 4;

  return (
    <Carousel
      key={width}
      items={banners}
      width={width}
      height={PROMOTION_HEIGHT}
      autoScroll={rail.autoScroll}
      scrollingTime={rail.scrollingTime}
      renderSlide={(item) => (
        <Button
          aria-label={item.bannerTitle}
          onPress={() => follow(item, banners, rail, host)}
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
