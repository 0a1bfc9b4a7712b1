import { V3_CONTENT_TYPE } from '#/constants/content';
import type { Offer } from '#/store/types';
import { contentType } from './contentType';
import { offers } from './offers';
import { flag, id, list, number, onPhones, onTelevisions, record, text, texts } from './reading';

/** What a card, a carousel slide or a row of a list shows: a film, series, channel, programme, genre, sport or link. */
export interface RailItem {
  /** The id of what the item opens: a season or an episode opens its series, a programme opens its channel. */
  id: string;
  /** The type of what the item opens, one of `V3_CONTENT_TYPE`. */
  contentType?: string;
  /** The season or episode to open. Search results contain the numbers instead of the ids. */
  seasonId?: string;
  episodeId?: string;
  seasonNumber?: number;
  episodeNumber?: number;
  /** The programme to open on the channel's page. */
  eventId?: string;
  /** Only for a sport: the category that contains it. */
  categoryId?: string;

  title?: string;
  description?: string;
  genre?: string[];
  primaryGenre?: string[];
  secondaryGenre?: string[];
  releaseYear?: string;
  rating?: string;
  /** Seconds. */
  duration?: number;
  offers?: Offer[];
  isPremium?: boolean;
  /** `watchDuration` is in seconds, `progress` is the percentage watched. */
  watchDuration?: number;
  progress?: number;

  /** Only for a channel: the name of the programme on air. */
  showTitle?: string;
  /** Begin and end of the programme, in epoch milliseconds. */
  startTime?: number;
  endTime?: number;

  posterImage?: string;
  coverImage?: string;
  boxCoverImage?: string;
  thumbnailImage?: string;
  customMobileBannerImage?: string;
  customWebBannerImage?: string;
  customCircularImage?: string;
  mobileBannerImage?: string;

  // Only in promotional banners
  bannerTitle?: string;
  smallScreenImageUrl?: string;
  largeScreenImageUrl?: string;
  promotionalTVImage?: string;
  redirectionType?: string;
  redirectionUrl?: string;
}

const { LIVE, RADIO, EPG, MOVIE, TRAILER, SERIES, SEASON, EPISODE, PAGE_CATEGORY, CUSTOM_BANNER } =
  V3_CONTENT_TYPE;

/** An item before `toRailItem` has chosen which of its ids becomes `id`. */
interface Listed extends Omit<RailItem, 'episodeId' | 'eventId'> {
  contentId?: string;
  seriesId?: string;
  channelId?: string;
}

const toPicture = record<{ type?: string; url?: string }>({ type: text, url: text });

const pictureIn = (images: unknown, use: string) =>
  list(toPicture)(images)?.find(({ type }) => type === use)?.url;

const toListed = record<Listed>({
  id: (own, { contentId }) => id(own ?? contentId),
  contentId: text,
  seriesId: text,
  channelId: text,
  contentType: (kind, { channelType, editorialType }) => {
    if (text(channelType)?.toLowerCase() === 'radio') return RADIO;
    return editorialType === 'Page' ? PAGE_CATEGORY : contentType(kind);
  },
  seasonId: text,
  seasonNumber: number,
  episodeNumber: (position, { episodeNo }) => number(position ?? episodeNo),
  categoryId: text,

  title: (title, { defaultTitle, name }) => text(title || defaultTitle || name),
  description: text,
  genre: texts,
  primaryGenre: onPhones((genres, { genrePrimary }) => texts(genres ?? genrePrimary)),
  secondaryGenre: (genres, { genreSecondary }) => texts(genres ?? genreSecondary),
  releaseYear: (year, { yearOfRelease }) => text(year ?? yearOfRelease),
  rating: text,
  duration: number,
  offers,
  isPremium: flag,
  watchDuration: number,
  progress: number,

  showTitle: onTelevisions((_, { currentEpg }) => text(Object(currentEpg).showTitle)),
  startTime: (start, { currentEpg, startDate }) =>
    number(start ?? (currentEpg && (Object(currentEpg).startTime ?? startDate))),
  endTime: (end, { currentEpg, endDate }) =>
    number(end ?? (currentEpg && (Object(currentEpg).endTime ?? endDate))),

  posterImage: (uri, { images }) => text(uri ?? pictureIn(images, 'poster')),
  coverImage: text,
  boxCoverImage: text,
  thumbnailImage: (uri, { images, posterImage }) =>
    text(uri ?? pictureIn(images, 'thumbnail') ?? posterImage),
  customMobileBannerImage: onPhones(text),
  customWebBannerImage: onPhones(text),
  customCircularImage: onPhones(text),
  mobileBannerImage: onPhones(text),

  bannerTitle: onPhones((words, { title }) => text(words ?? title)),
  smallScreenImageUrl: onPhones(text),
  largeScreenImageUrl: text,
  promotionalTVImage: onTelevisions((_, { promotionalCustomContent }) =>
    text(Object(promotionalCustomContent).promotionalTVImage),
  ),
  redirectionType: (type, { promotionalCustomContent }) =>
    text(type ?? Object(promotionalCustomContent).redirectionType),
  redirectionUrl: onPhones(text),
});

/**
 * Entries of the watch history contain the film or series in `contentEditorial`. Televisions get some fields of
 * channels and sports in `content`.
 */
function unwrapped(sent: unknown) {
  const { content, contentEditorial, ...item } = Object(sent);
  if (contentEditorial) return { ...contentEditorial, progress: item.progress };
  return { ...content, ...item, id: content?.id ?? item.id };
}

export function toRailItem(sent: unknown): RailItem {
  const { contentId, seriesId, channelId, ...item } = toListed(unwrapped(sent));
  const { id: own } = item;
  switch (item.contentType) {
    case MOVIE:
    case TRAILER:
      return { ...item, id: contentId ?? own };
    case SERIES:
      // Some rails send a season with the type of a series. `id` is then the season, and `contentId` the series.
      return contentId && contentId !== own ? { ...item, id: contentId, seasonId: own } : item;
    // Search results have no `seriesId`, because their `id` is already the id of the series.
    case SEASON:
      return { ...item, contentType: SERIES, ...(seriesId && { id: seriesId, seasonId: own }) };
    case EPISODE:
      return { ...item, contentType: SERIES, ...(seriesId && { id: seriesId, episodeId: own }) };
    case EPG:
      return { ...item, contentType: LIVE, id: channelId ?? '', eventId: own };
    case CUSTOM_BANNER:
      return { ...item, title: item.bannerTitle };
    default:
      return item;
  }
}

export const toRailItems = (sent: unknown) => list(toRailItem)(sent) ?? [];

export interface ItemPage {
  items: RailItem[];
  /** Number of items on all pages, 0 if the service doesn't send it. */
  total: number;
  /** Whether there are more items than the rail shows. */
  seeAllFlag: boolean;
}

/** Some services call the flag `seeAllFlag` and others `seeAll`, so callers may pass both values. */
export const itemPage = (items: RailItem[], total: unknown, ...seeAll: unknown[]): ItemPage => ({
  items,
  total: number(total) ?? 0,
  seeAllFlag: seeAll.some(flag),
});

/** Returns a unique key. `id` isn't unique, because several episodes may open the same series. */
export const keyOf = ({ id, ...part }: RailItem) =>
  [id, part.seasonId, part.episodeId, part.eventId, part.seasonNumber, part.episodeNumber].join();
