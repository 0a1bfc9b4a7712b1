import type { Offer } from '#/store/types';
import { flattenGenres, type Genres } from './genres';
import { offers } from './offers';
import { flag, id, list, number, onPhones, record, text, texts } from './reading';
import { assets, type Streams } from './title';

export interface EpgEvent {
  eventId?: string;
  title?: string;
  description?: string;
  /** Epoch milliseconds. */
  eventStartUtc: number;
  eventEndUtc: number;
  boxCoverImage?: string;
  genres?: Genres;
  ageRating?: string;
  /** Players show this age rating, the page of a channel shows `ageRating`. */
  rating?: string;
  language?: string;
  actor?: string[];
  director?: string[];
}

const time = (value: unknown) => number(value) ?? 0;

const toProgramme = record<EpgEvent>({
  eventId: text,
  title: (title, { defaultTitle }) => text(title ?? defaultTitle),
  description: text,
  eventStartUtc: time,
  eventEndUtc: time,
  boxCoverImage: text,
  genres: flattenGenres,
  ageRating: text,
  rating: text,
  language: text,
  actor: texts,
  director: texts,
});

/** A channel or radio station, with the programmes that were requested. */
export interface EpgChannel extends Pick<Streams, 'playUrls' | 'playUrlDetail'> {
  contentId: string;
  /** Channel groups refer to the channel by this id, not by `contentId`. */
  channelId?: string;
  /** The title of a radio station contains its name and frequency: "Coast FM,88.4". */
  title?: string;
  defaultTitle?: string;
  description?: string;
  boxCoverImage?: string;
  thumbnailImage?: string;
  genres?: Genres;
  offers?: Offer[];
  /** Sent back unchanged when the app requests a DRM token or a playback session. */
  encryptedData?: string;
  isDrm?: boolean;
  waterMarking?: unknown;
  /** Sorted by start time. */
  channelDay: EpgEvent[];
}

export const toChannel = record<EpgChannel>({
  contentId: id,
  channelId: text,
  title: (title, { defaultTitle }) => text(title ?? defaultTitle),
  defaultTitle: onPhones(text),
  description: text,
  boxCoverImage: text,
  thumbnailImage: text,
  genres: flattenGenres,
  offers,
  encryptedData: onPhones(text),
  playUrls: onPhones(text),
  playUrlDetail: assets,
  isDrm: onPhones(flag),
  waterMarking: onPhones((settings) => settings),
  channelDay: (programmes) =>
    (list(toProgramme)(programmes) ?? []).sort(
      (one, other) => one.eventStartUtc - other.eventStartUtc,
    ),
});
