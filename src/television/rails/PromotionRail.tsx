/*
 * Shows promotions as a row of wide tiles and opens the pressed one together with its rail's
 * banners and the host. A picture set on the rail wins over those of the items, so all tiles then
 * share it. An item whose redirection resolves to an external URL gets no press handler.
 */
import { normalize, normalizeHeight } from '#/components';
import { REDIRECTION_TYPE } from '#/constants/rails';
import { openPromotion } from '#/flows/openPromotion';
import type { RailItem, RailRecord } from '#/services/pages';
import { Row } from '../parts/Row';
import { Tile } from '../parts/Tile';
import { type RailProps, useRailHost } from './railHost';

export const PROMOTION = { width: normalize(1500), height: normalizeHeight(315) };

/**
 * The first value that isn't null or undefined wins, so an item without a type of its own, in a
 * rail marked as external, counts as external too.
 */
const redirectionOf = (item: RailItem, rail: RailRecord) =>
  item.redirectionType ??
  item.promotionalCustomContent?.redirectionType ??
  rail.redirectionType ??
  REDIRECTION_TYPE.IN_APP;

/** What the page shows of a promotion: its own picture is full of words. */
const titleOf = (item: RailItem): RailItem => ({
  ...item,
  title: item.bannerTitle ?? item.title,
  largeScreenImageUrl: undefined,
});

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
      onFocus={(item) => onFocus(item && titleOf(item))}
      renderItem={(item, tile) => {
        const redirectionType = redirectionOf(item, rail);
        // The copy carries the resolved type, so `openPromotion` works with the same type that
        // decides about `onPress` below.
        const open = () => openPromotion({ ...item, redirectionType }, banners, rail, host);
        return (
          <Tile
            {...tile}
            size={PROMOTION}
            label={item.bannerTitle ?? item.title}
            picture={
              rail.largeScreenImageUrl ??
              item.promotionalCustomContent?.promotionalTVImage ??
              item.largeScreenImageUrl
            }
            // Televisions have no browser.
            onPress={redirectionType === REDIRECTION_TYPE.EXTERNAL_URL ? undefined : open}
          />
        );
      }}
    />
  );
}
