import { LIVE_TYPE, ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';
import type { RailData } from '#/services/readers/rail';
import type { RailItem } from '#/services/readers/railItem';
import { episodeCode } from '#/utils/text';

/** Partial, because pages that show cards without a rail only pass the fields that the cards need. */
export type CardRail = Partial<RailData>;

/** What a card passes to `onPress`, and what `openContent` takes to open the right page. */
export interface CallbackData extends RailItem {
  railId?: string;
  railTitle?: string;
  railDefaultTitle?: string;
}

export interface CardData {
  title?: string;
  contentImageUri?: string;
  /** The channel's name, set when `title` is the programme that it broadcasts now. */
  channel?: string;
  /** Start and end of the programme on the card, in epoch milliseconds. */
  epgInfo?: { startTime: number; endTime: number };
  /**
   * For example "S1 E2". Search results and "continue watching" need it, because their cards show the picture of the
   * whole series.
   */
  episode?: string;
  /** How much of the film or episode was watched, in percent. */
  progress: number;
  isContinueWatchingRail: boolean;
}

function pictureOf(orientation: string | undefined, item: RailItem) {
  const { coverImage, boxCoverImage } = item;
  if (orientation === ORIENTATIONS.PORTRAIT) {
    return item.customMobileBannerImage ?? item.posterImage ?? coverImage;
  }
  if (orientation === ORIENTATIONS.CIRCULAR) {
    return item.customCircularImage ?? coverImage ?? boxCoverImage;
  }
  return item.customWebBannerImage ?? coverImage ?? boxCoverImage;
}

export function railParser(
  { id, categoryId, title, defaultTitle, railType, liveType, orientation }: CardRail,
  item: RailItem,
): { cardData: CardData; callbackData: CallbackData } {
  const { startTime, endTime, eventId, progress = 0 } = item;
  const isOnAir = liveType === LIVE_TYPE.EPG;
  const showTitle = isOnAir ? item.showTitle : undefined;
  const isContinueWatchingRail = railType === RAIL_TYPES_V3.CONTINUE_WATCHING;
  const hasEpisode = isContinueWatchingRail || railType === RAIL_TYPES_V3.SEARCH_RAIL;
  return {
    cardData: {
      title: showTitle || item.title,
      channel: showTitle && item.title,
      contentImageUri: pictureOf(orientation, item),
      epgInfo: (isOnAir || eventId) && startTime && endTime ? { startTime, endTime } : undefined,
      episode: hasEpisode && item.episodeNumber ? episodeCode(item) : undefined,
      progress,
      isContinueWatchingRail,
    },
    callbackData: {
      categoryId,
      ...item,
      railId: id,
      railTitle: title,
      railDefaultTitle: defaultTitle,
    },
  };
}
