import { normalize, normalizeHeight } from '#/components';
import { openPromotion } from '#/flows/openPromotion';
import type { RailItem } from '#/services/pages';
import { Row } from '../parts/Row';
import { Tile } from '../parts/Tile';
import { type RailProps, useRailHost } from './railHost';

export const PROMOTION = { width: normalize(1500), height: normalizeHeight(315) };

/** Wide pictures that each lead somewhere. */
export function PromotionRail({ rail, items, content, onFocus }: RailProps) {
  const host = useRailHost();
  const banners = items as RailItem[];
  return (
    <Row
      title={rail.title}
      items={banners}
      size={PROMOTION}
      memory={content}
      onFocus={() => onFocus()}
      renderItem={(item, tile) => (
        <Tile
          {...tile}
          size={PROMOTION}
          label={item.bannerTitle ?? item.title}
          picture={rail.largeScreenImageUrl ?? item.largeScreenImageUrl}
          onPress={() => openPromotion(item, banners, rail, host)}
        />
      )}
    />
  );
}
