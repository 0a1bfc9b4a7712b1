import { CONTENT_TYPE, V3_CONTENT_TYPE } from '#/constants/content';
import { LIVE_TYPE, ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';
import type { RailItem, RailRecord } from '#/services/pages';
import type { ContinueWatchingEntry } from '#/store/records';
import { placeOfEpisode } from '#/utils/text';

/** What a card has to know of its rail. Pages without a rail of the platform make one up. */
export type CardRail = Partial<RailRecord>;

/** A title or channel, alone or in an entry of the watch history. */
export type CardItem = RailItem | ContinueWatchingEntry;

/** The programme that a channel's card stands for. */
interface EpgInfo {
  /** The channel. */
  contentId?: string;
  /** The programme, when it was picked and is not just on air. */
  selectedEpgId?: string;
  startTime?: number;
  endTime?: number;
}

/** What a pressed card tells; `openContent` leads on from here. */
export interface CallbackData {
  id?: string;
  contentId?: string;
  contentType?: string;
  channelType?: string;
  title?: string;
  seasonId?: string;
  episodeId?: string;
  seasonNumber?: number;
  episodeNumber?: number;
  /** Seconds watched. */
  watchDuration?: number;
  epgInfo?: EpgInfo;
  contentImageUri?: string;
  railId?: string;
  railTitle?: string;
  railDefaultTitle?: string;
}

export interface CardData {
  title?: string;
  contentImageUri?: string;
  epgInfo?: EpgInfo;
  /** Of an episode that was found or begun, "S1 E2": its picture is that of the series. */
  place?: string;
  /** Percentage watched. */
  progress: number;
  isContinueWatchingRail: boolean;
}

type Kind = { rail: CardRail; content: RailItem };

const ofEpisode = ({ id, seriesId, seasonId }: RailItem): Partial<CallbackData> => ({
  id: seriesId,
  episodeId: id,
  seasonId,
  contentType: V3_CONTENT_TYPE.SERIES,
});

function ofEditorialRail({ rail, content }: Kind): Partial<CallbackData> {
  const { id, contentId, contentType } = content;
  const isOnAir = rail.liveType === LIVE_TYPE.EPG && !!content.content?.currentEpg;
  const shared = { id: contentId ?? id, contentId: id };
  switch (contentType) {
    case V3_CONTENT_TYPE.EPISODE:
      return { ...ofEpisode(content), contentId: id };
    case V3_CONTENT_TYPE.SERIES:
      return { ...shared, seasonId: id };
    case V3_CONTENT_TYPE.PAGE_CATEGORY:
      return { contentId: content.categoryId };
    default:
      if (!isOnAir) return shared;
      return {
        id,
        contentId: id,
        epgInfo: { contentId: id, startTime: content.startDate, endTime: content.endDate },
      };
  }
}

function ofWatchedOrRecommended({ content }: Kind): Partial<CallbackData> {
  const { watchDuration, contentType } = content;
  return {
    watchDuration,
    ...(contentType === V3_CONTENT_TYPE.EPISODE && ofEpisode(content)),
  };
}

function ofSearch({ content }: Kind): Partial<CallbackData> {
  const { id, channelId, categoryId, startTime, endTime, seasonNumber, episodeNumber } = content;
  switch (content.contentType) {
    case CONTENT_TYPE.BRAND:
      return { contentId: id, contentType: CONTENT_TYPE.SERIES };
    case CONTENT_TYPE.EPISODE:
    case CONTENT_TYPE.SERIES:
    case CONTENT_TYPE.SEASON:
      return { contentId: id, contentType: CONTENT_TYPE.SERIES, seasonNumber, episodeNumber };
    case CONTENT_TYPE.EPG:
      return {
        contentId: channelId,
        epgInfo: { contentId: channelId, selectedEpgId: id, startTime, endTime },
      };
    case CONTENT_TYPE.PAGE_CATEGORY:
      return { contentId: categoryId };
    case CONTENT_TYPE.LIVE:
      return { contentId: id, epgInfo: { contentId: id } };
    default:
      return { contentId: id };
  }
}

const itself = ({ content }: Kind): Partial<CallbackData> => ({ contentId: content.id });

/** How each type of rail names what its cards stand for. */
const readers: Record<string, (kind: Kind) => Partial<CallbackData>> = {
  [RAIL_TYPES_V3.RAIL]: ofEditorialRail,
  [RAIL_TYPES_V3.CONTINUE_WATCHING]: ofWatchedOrRecommended,
  [RAIL_TYPES_V3.LANGUAGE_BASED]: ofWatchedOrRecommended,
  [RAIL_TYPES_V3.GENERIC_BASED]: ofWatchedOrRecommended,
  [RAIL_TYPES_V3.GENRE_BASED]: ofWatchedOrRecommended,
  [RAIL_TYPES_V3.TOP_20_MOVIES]: ofWatchedOrRecommended,
  [RAIL_TYPES_V3.TOP_20_SERIES]: ofWatchedOrRecommended,
  [RAIL_TYPES_V3.GENRE]: () => ({ contentType: RAIL_TYPES_V3.GENRE }),
  [RAIL_TYPES_V3.FAVOURITE]: itself,
  [RAIL_TYPES_V3.LIVE_FAVOURITE]: itself,
  [RAIL_TYPES_V3.RECOMMENDATION_RAIL]: itself,
  [RAIL_TYPES_V3.CHANNEL_RAIL]: ({ content }) => ({
    contentId: content.id,
    contentType: V3_CONTENT_TYPE.LIVE,
  }),
  [RAIL_TYPES_V3.SEARCH_RAIL]: ofSearch,
  [RAIL_TYPES_V3.EPISODE_RAIL]: ({ content }) => ({
    contentId: content.episodeId,
    episodeId: content.contentId,
    seasonId: content.seasonId,
    contentType: V3_CONTENT_TYPE.EPISODE,
  }),
};

function pictureOf(orientation: string | undefined, content: RailItem) {
  // Services name a missing picture by an empty text, too.
  const coverImage = content.coverImage || content.content?.coverImage;
  if (orientation === ORIENTATIONS.PORTRAIT) {
    return content.customMobileBannerImage || content.posterImage || coverImage;
  }
  if (orientation === ORIENTATIONS.CIRCULAR) return content.customCircularImage || coverImage;
  return content.customWebBannerImage || coverImage || content.boxCoverImage;
}

/** What a card of this rail shows for an item, and what a press on it tells. */
export function railParser(
  rail: CardRail,
  item: CardItem,
): { cardData: CardData; callbackData: CallbackData } {
  const watched = 'contentEditorial' in item ? item.contentEditorial : undefined;
  const content = (watched ?? item) as RailItem;
  const progress = 'progress' in item ? item.progress : 0;
  const { id, title, contentType, channelType } = content;
  const contentImageUri = pictureOf(rail.orientation, content);
  const callbackData: CallbackData = {
    id,
    title,
    contentType,
    channelType,
    contentImageUri,
    railId: rail.id,
    railTitle: rail.title,
    railDefaultTitle: rail.defaultTitle,
    ...readers[rail.railType ?? '']?.({ rail, content }),
  };
  const isContinueWatchingRail = rail.railType === RAIL_TYPES_V3.CONTINUE_WATCHING;
  const episode = isContinueWatchingRail ? content : callbackData;
  return {
    cardData: {
      title,
      contentImageUri,
      epgInfo: callbackData.epgInfo,
      place: episode.episodeNumber ? placeOfEpisode(episode) : undefined,
      progress: progress || 0,
      isContinueWatchingRail,
    },
    callbackData,
  };
}

/** A title as the recommendation engine describes it. */
type Recommendation = RailItem & { defaultTitle?: string };

/** The recommendation engine's titles as items of a rail. */
export const parseRailData = (results: Recommendation[]): RailItem[] =>
  results.map((result) => {
    const pictureFor = (use: string) => result.images?.find(({ type }) => type === use)?.url;
    return {
      ...result,
      id: result.contentId,
      title: result.title || result.defaultTitle,
      posterImage: result.posterImage ?? pictureFor('poster'),
      thumbnailImage: pictureFor('thumbnail'),
      boxCoverImage: result.coverImage,
    };
  });
