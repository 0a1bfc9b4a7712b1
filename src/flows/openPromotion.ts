import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import { REDIRECTION_TYPE } from '#/constants/rails';
import type { RailData } from '#/services/readers/rail';
import type { RailItem } from '#/services/readers/railItem';
import { type Content, type Opener, openBannerLink } from './openContent';
import { openSeeAll } from './rails/openSeeAll';

interface BannerPage {
  opener: Opener;
  open: (content: Content & { carousalPressed?: boolean }) => void;
}

/**
 * Opens the banner's link. Without a link (`IN_APP`), opens a grid of all banners in the rail or, if the rail has only
 * one banner, the film, series or channel that it promotes.
 */
export function openPromotion(
  item: RailItem,
  items: RailItem[],
  rail: RailData,
  { open, opener }: BannerPage,
) {
  const { id, bannerTitle, redirectionType } = item;
  recordEvent(cleverTapEvents.PROMOTIONAL_BANNER, { Name: bannerTitle, RailItemId: id });
  logGAEvent(gaEvents.HOME_PROMO_CLICK, { promo_banner_title: bannerTitle, promo_banner_id: id });
  if (redirectionType !== REDIRECTION_TYPE.IN_APP) openBannerLink(item, opener);
  else if (items.length > 1) openSeeAll(rail, items);
  else open({ ...item, carousalPressed: true });
}
