import { normalize, normalizeHeight } from '#/components';
import { REDIRECTION_TYPE } from '#/constants/rails';
import { type Content, openContent } from '#/flows/openContent';
import { openPromotion } from '#/flows/openPromotion';
import type { RailData } from '#/services/readers/rail';
import type { RailItem } from '#/services/readers/railItem';
import { Row } from '../parts/Row';
import { Tile } from '../parts/Tile';
import { type RailProps, useRailHost } from './railHost';

export const PROMOTION = { width: normalize(1500), height: normalizeHeight(315) };

/**
 * Returns only the first banner if all banners of the rail share one picture, or if one of them has no link: a press on
 * a banner without a link opens a grid of all banners.
 */
const bannersOf = (rail: RailData, items: RailItem[]) =>
  !rail.largeScreenImageUrl && items.every(({ redirectionUrl }) => redirectionUrl)
    ? items
    : items.slice(0, 1);

export function PromotionalBanner({ rail, items, content, onFocus }: RailProps) {
  // Guests may open a single channel, as they may in the grid of several banners.
  const opener = { ...useRailHost().opener, liveForGuests: true };
  const open = (content: Content) => openContent(content, opener);
  return (
    <Row
      title={rail.title}
      items={bannersOf(rail, items)}
      size={PROMOTION}
      memory={content}
      onFocus={(item) => onFocus(item && { ...item, title: item.bannerTitle })}
      renderItem={(item, tile) => {
        const { EXTERNAL_URL, IN_APP } = REDIRECTION_TYPE;
        const redirectionType = rail.redirectionType ?? item.redirectionType;
        const link = { ...item, redirectionType: item.redirectionUrl ? redirectionType : IN_APP };
        return (
          <Tile
            {...tile}
            size={PROMOTION}
            label={item.bannerTitle}
            picture={rail.largeScreenImageUrl ?? item.promotionalTVImage}
            // Televisions have no browser, so an external link can't be opened.
            onPress={
              redirectionType === EXTERNAL_URL
                ? undefined
                : () => openPromotion(link, items, rail, { opener, open })
            }
          />
        );
      }}
    />
  );
}
