import { V3_CONTENT_TYPE } from '#/constants/content';
import { MediaURLAssetType } from '#/constants/playback';
import type { Offer } from '#/store/types';
import { contentType } from './contentType';
import { flattenGenres, type Genres } from './genres';
import { episodeOffers, offers } from './offers';
import { flag, id, list, number, onPhones, optional, record, text, texts, usual } from './reading';

export interface PlaybackUrls {
  hls?: { fairplay?: string };
  dash?: { playready?: string };
}

/** One of the streams of a film, episode or channel. Phones get encrypted URLs, televisions plain ones. */
export interface AssetPlayUrl {
  /** One of `MediaURLAssetType`. */
  contentType?: string;
  hls?: { fairplay?: string };
  dash?: { widevine?: string };
  /** The licence server for `dash`. */
  licenseAcquisitionUrl?: string;
  /** Seconds. */
  duration?: number;
}

/** Some backends send `playUrls` and `trailerUrls`, others `playUrlDetail`. Televisions always get `playUrlDetail`. */
export interface Streams {
  /** Encrypted: see `decipherPlayUrls`. */
  playUrls?: string;
  trailerUrls?: { playbackUrl?: PlaybackUrls };
  playUrlDetail?: AssetPlayUrl[];
}

export interface EpisodeNumbers {
  seasonId?: string;
  seasonNumber?: number;
  /** Counted within the season or, in a series without seasons, within the whole series. */
  episodeNumber?: number;
}

/** An episode in a list. `ContentMeta` is the record for its details. */
export interface Episode extends EpisodeNumbers {
  contentId: string;
  title?: string;
  description?: string;
  /** A landscape picture for the episode's row, and for the player until the stream has loaded. */
  coverImage?: string;
  /** Seconds. */
  timespan?: number;
  offers?: Offer[];
  isPremium?: boolean;
}

export interface Season {
  id: string;
  seasonNumber?: number;
  seasonName?: string;
  episodeCount?: number;
}

/** Begin and end in seconds. */
export interface TitlePart {
  startTime?: number;
  endTime?: number;
}

/** The details of a film, a series, an episode or a trailer. */
export interface ContentMeta extends Streams {
  contentId: string;
  /** One of `V3_CONTENT_TYPE`. */
  contentType: string;
  title?: string;
  defaultTitle?: string;
  description?: string;
  rating?: string;
  yearOfRelease?: string;
  genre?: string[];
  genreList?: Genres;
  /** Language codes or names. */
  audioLanguages?: string[];
  actor?: string[];
  director?: string[];
  /** Seconds. */
  timespan?: number;
  coverImage?: string;
  detailCoverImage?: string;
  boxCoverImage?: string;
  offers?: Offer[];
  isDrm?: boolean;
  /** Sent back unchanged when the app requests a DRM token or a playback session. */
  encryptedData?: string;
  adsEnabled?: boolean;
  /** The company that owns the film or series. Sent with requests for advertisements. */
  partnerId?: string;
  waterMarking?: unknown;
  skipInfo?: { skipRecap?: TitlePart; skipIntro?: TitlePart; skipCredit?: TitlePart };
  /** Only for an episode. */
  seasonId?: string;
  /** True for a series without seasons. Its episodes are divided into groups (`episodeGrouping`). */
  isOpen?: boolean;
  seasonList?: Season[];
  episodeDetails?: { episodeGrouping?: string[]; episodeOffset?: number; episodeCount?: number };
}

const names = list((name) => text(name)?.trim());

const toUrls = record<PlaybackUrls>({
  hls: optional(record({ fairplay: text })),
  dash: optional(record({ playready: text })),
});

export const assets = list(
  record<AssetPlayUrl>({
    contentType: text,
    hls: optional(record({ fairplay: text })),
    dash: optional(record({ widevine: text })),
    // Televisions get a text, phones a record.
    licenseAcquisitionUrl: (url) => text(url) ?? text(Object(url).widevine),
    duration: number,
  }),
);

export const assetIn = (assets: AssetPlayUrl[] | undefined, kind: string) =>
  assets?.find(({ contentType }) => contentType === kind);

const toPart = optional(record<TitlePart>({ startTime: number, endTime: number }));

export const toEpisode = record<Episode>({
  contentId: id,
  title: text,
  description: text,
  coverImage: (cover, { customWebBannerImage, boxCoverImage }) =>
    text(customWebBannerImage || cover || boxCoverImage),
  seasonId: onPhones(text),
  seasonNumber: onPhones(number),
  episodeNumber: number,
  timespan: (own, { duration }) => number(own ?? duration),
  offers: onPhones(episodeOffers),
  isPremium: flag,
});

export const toTitle = record<ContentMeta>({
  contentId: id,
  contentType: (kind) => contentType(kind) ?? '',
  title: (title, { defaultTitle }) => text(title ?? defaultTitle),
  defaultTitle: onPhones(text),
  description: text,
  rating: text,
  yearOfRelease: text,
  genre: (genres, { genreList }) => {
    const own = texts(genres);
    return own?.length || !genreList ? own : flattenGenres(genreList).secondary;
  },
  genreList: optional(flattenGenres),
  audioLanguages: texts,
  actor: names,
  director: names,
  timespan: (own, { playUrlDetail }) =>
    number(own) ?? assetIn(assets(playUrlDetail), MediaURLAssetType.fullAsset)?.duration,
  coverImage: (cover, { boxCoverImage }) => text(cover || boxCoverImage),
  detailCoverImage: onPhones(text),
  boxCoverImage: text,
  offers: (sent, answer) =>
    (contentType(answer.contentType) === V3_CONTENT_TYPE.EPISODE ? episodeOffers : offers)(
      sent,
      answer,
    ),
  isDrm: onPhones(flag),
  encryptedData: onPhones(text),
  adsEnabled: onPhones(flag),
  partnerId: onPhones(id),
  waterMarking: onPhones((settings) => settings),
  skipInfo: usual(
    optional(
      record<NonNullable<ContentMeta['skipInfo']>>({
        skipRecap: toPart,
        skipIntro: toPart,
        skipCredit: toPart,
      }),
    ),
  ),
  seasonId: onPhones(text),
  isOpen: flag,
  seasonList: list(
    record<Season>({ id, seasonNumber: number, seasonName: text, episodeCount: number }),
  ),
  episodeDetails: optional(
    record<NonNullable<ContentMeta['episodeDetails']>>({
      episodeGrouping: texts,
      episodeOffset: number,
      episodeCount: onPhones(number),
    }),
  ),
  playUrls: onPhones(text),
  trailerUrls: onPhones(optional(record({ playbackUrl: optional(toUrls) }))),
  playUrlDetail: assets,
});
