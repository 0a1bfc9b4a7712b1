import { LIVE_TYPE, ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';
import type { RailData } from '#/services/records/rail';
import type { RailItem } from '#/services/records/railItem';
import { placeOfEpisode } from '#/utils/text';

/** What a card has to know of its rail. Pages without a rail of the platform make one up. */
export type CardRail = Partial<RailData>;

/** What a pressed card tells; `openContent` leads on from here. */
export interface CallbackData extends RailItem {
  railId?: string;
  railTitle?: string;
  railDefaultTitle?: string;
}

export interface CardData {
  title?: string;
  contentImageUri?: string;
  /** When the card names what is on air there. */
  channel?: string;
  /** The programme that a channel's card stands for, in epoch milliseconds. */
  epgInfo?: { startTime: number; endTime: number };
  /** Of an episode that was found or begun, "S1 E2": its picture is that of the series. */
  place?: string;
  /** Percentage watched. */
  progress: number;
  isContinueWatchingRail: boolean;
}

/** Services name a missing picture by an empty text, too. */
function pictureOf(orientation: string | undefined, item: RailItem) {
  const { coverImage, boxCoverImage } = item;
  if (orientation === ORIENTATIONS.PORTRAIT) {
    return item.customMobileBannerImage || item.posterImage || coverImage;
  }
  if (orientation === ORIENTATIONS.CIRCULAR) {
    return item.customCircularImage || coverImage || boxCoverImage;
  }
  return item.customWebBannerImage || coverImage || boxCoverImage;
}

/** What a card of this rail shows for an item, and what a press on it tells. */
export function railParser(
  { id, title, defaultTitle, railType, liveType, orientation }: CardRail,
  item: RailItem,
): { cardData: CardData; callbackData: CallbackData } {
  const { startTime, endTime, eventId, progress = 0 } = item;
  const isOnAir = liveType === LIVE_TYPE.EPG;
  const showTitle = isOnAir ? item.showTitle : undefined;
  const isContinueWatchingRail = railType === RAIL_TYPES_V3.CONTINUE_WATCHING;
  const hasPlace = isContinueWatchingRail || railType === RAIL_TYPES_V3.SEARCH_RAIL;
  return {
    cardData: {
      title: showTitle || item.title,
      channel: showTitle && item.title,
      contentImageUri: pictureOf(orientation, item),
      epgInfo: (isOnAir || eventId) && startTime && endTime ? { startTime, endTime } : undefined,
      place: hasPlace && item.episodeNumber ? placeOfEpisode(item) : undefined,
      progress,
      isContinueWatchingRail,
    },
    callbackData: { ...item, railId: id, railTitle: title, railDefaultTitle: defaultTitle },
  };
}
