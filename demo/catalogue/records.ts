import { encipher } from '../accounts/secrets';
import type { ControlState } from '../controlState';
import { playUrlKey } from '../keys';
import type { Channel } from './channel';
import { onAir, type Showing } from './guide';
import { slug } from './programmes';
import { streamAddresses } from './streams/addresses';
import { streamSeconds } from './streams/streams';
import {
  type Access,
  type Episode,
  kitchenEpisodes,
  type Season,
  type StreamName,
  type Title,
  titles,
} from './titles';

/** Each service has its own idea of a title. This file turns the catalogue's into all of them. */

const devices = ['ANDROID', 'IOS', 'WEB', 'ANDROID_TV', 'TVOS'];

const accessFields = (access: Access, id: string, pack = 'MIVO_PLUS') => {
  const subscriptionType = { free: 'Free', pack: 'Svod', rent: 'Tvod' }[access];
  const entitlement = { free: [], pack: [pack], rent: [`RENT_${id}`] }[access];
  return {
    offers: [{ subscriptionType, contractType: subscriptionType, entitlement }],
    entitlements: entitlement,
    subscriptionType,
  };
};

const playFields = (origin: string, stream: string) => {
  const { hls, dash } = streamAddresses(origin, stream);
  return {
    playUrls: encipher(
      JSON.stringify({ hls: { fairplay: hls }, dash: { playready: dash } }),
      Buffer.from(playUrlKey),
    ),
    isDrm: stream === 'protected',
    adsEnabled: stream === 'sponsored',
    waterMarking: null,
  };
};

/** One entry of `playUrlDetail`, which names what the stream is. */
const playEntry = (origin: string, stream: string, contentType: string) => {
  const { hls, dash } = streamAddresses(origin, stream);
  return {
    contentType,
    hls: { fairplay: hls },
    dash: { widevine: dash },
    licenseAcquisitionUrl: { widevine: `${origin}/drm-service/v1/licence` },
    duration: streamSeconds(stream),
  };
};

/** The app sends this text back when it asks for a session or a token. */
export const sealContent = (id: string) => Buffer.from(`content:${id}`).toString('base64url');
export const unsealContent = (text: unknown) =>
  /^content:(.+)$/.exec(Buffer.from(String(text ?? ''), 'base64url').toString())?.[1];

export const picture = (folder: string, id: string, ending = 'webp') =>
  `pictures/${folder}/${id}.${ending}`;

const pictures = (id: string) => ({
  posterImage: picture('posters', id),
  coverImage: picture('covers', id),
  boxCoverImage: picture('covers', id),
  thumbnailImage: picture('covers', id),
});

const genreGroups = (genres: string[]) => ({
  primary: [{ genre: genres.slice(0, 1) }],
  secondary: [{ genre: genres }],
});

export const trailerId = (id: string) => `${id}-trailer`;

/** A season as the catalogue lists it. An open series is one season without a number. */
const seasonsOf = (title: Title): Season[] =>
  title.groupSize ? [{ number: 0, episodes: kitchenEpisodes }] : (title.seasons ?? []);

export type EpisodePlace = {
  id: string;
  title: Title;
  season: Season;
  seasonId: string;
  /** Counted from 1. */
  number: number;
  episode: Episode;
  stream: StreamName;
};

const seasonId = (title: Title, season: Season) =>
  season.number ? `${title.id}-s${season.number}` : title.id;

export const episodesOf = (title: Title): EpisodePlace[] =>
  seasonsOf(title).flatMap((season) =>
    season.episodes.map((episode, index) => ({
      id: `${seasonId(title, season)}-e${index + 1}`,
      title,
      season,
      seasonId: seasonId(title, season),
      number: index + 1,
      episode,
      stream: season.stream ?? title.stream ?? 'feature',
    })),
  );

const commonFields = (title: Title) => ({
  title: title.title,
  defaultTitle: title.title,
  description: title.description,
  rating: title.rating,
  yearOfRelease: title.year,
  releaseYear: title.year,
  genre: title.genres,
  genreList: genreGroups(title.genres),
  audioLanguages: title.languages,
  actor: title.cast,
  director: [title.director],
  producer: ['Mivo Studios'],
  allowedOnApplicationDevices: devices,
});

export const titleDetails = (title: Title, origin: string) => {
  const stream = title.stream ?? 'feature';
  const trailer = streamAddresses(origin, 'short');
  return {
    ...commonFields(title),
    ...accessFields(title.access, title.id),
    ...playFields(origin, stream),
    ...pictures(title.id),
    id: title.id,
    contentId: title.id,
    contentType: title.type,
    detailCoverImage: picture('scenes', title.id),
    textTracks: [],
    timespan: title.minutes * 60,
    encryptedData: sealContent(title.id),
    trailerUrls: {
      playbackUrl: { hls: { fairplay: trailer.hls }, dash: { playready: trailer.dash } },
    },
    playUrlDetail: [
      playEntry(origin, stream, 'Full Asset'),
      playEntry(origin, 'short', 'Preview_Asset'),
    ],
    ...(title.type === 'series' && seriesFields(title)),
  };
};

const seriesFields = (title: Title) => {
  const { groupSize } = title;
  if (!groupSize) {
    return {
      isOpen: false,
      seasonList: seasonsOf(title).map((season) => ({
        id: seasonId(title, season),
        seasonNumber: season.number,
        seasonName: `Season ${season.number}`,
        episodeCount: season.episodes.length,
      })),
    };
  }
  const count = kitchenEpisodes.length;
  return {
    isOpen: true,
    episodeDetails: {
      episodeOffset: groupSize,
      episodeCount: count,
      episodeGrouping: Array.from({ length: Math.ceil(count / groupSize) }, (_, index) => {
        const first = index * groupSize + 1;
        return `${first}-${Math.min(first + groupSize - 1, count)}`;
      }),
    },
  };
};

export const trailerDetails = (title: Title, origin: string) => ({
  ...titleDetails({ ...title, access: 'free', stream: 'short' }, origin),
  id: trailerId(title.id),
  contentId: trailerId(title.id),
  contentType: 'trailer',
  title: `${title.title}: Trailer`,
  timespan: Math.round(streamSeconds('short')),
  encryptedData: sealContent(trailerId(title.id)),
});

const stillOf = ({ id, title, season, number }: EpisodePlace) => {
  const lent = seasonsOf(title).find((one) => one.number === season.picturesOf);
  return lent ? `${seasonId(title, lent)}-e${((number - 1) % lent.episodes.length) + 1}` : id;
};

const partsOf = ({ title: { markers }, season, number }: EpisodePlace) => {
  if (!markers) return undefined;
  const part = ([startTime, endTime]: [number, number]) => ({ startTime, endTime });
  const isFirst = season.number === 1 && number === 1;
  return {
    skipRecap: isFirst ? undefined : part(markers.recap),
    skipIntro: part(markers.intro),
    skipCredit: part(markers.credits),
  };
};

export const episodeDetails = (place: EpisodePlace, origin: string) => {
  const { id, title, season, number, episode, stream } = place;
  const access = accessFields(title.access, title.id);
  return {
    ...commonFields(title),
    ...access,
    ...playFields(origin, stream),
    ...pictures(title.id),
    customWebBannerImage: picture('stills', stillOf(place)),
    id,
    episodeId: id,
    contentId: id,
    contentType: 'tv_show',
    title: episode[0],
    defaultTitle: episode[0],
    description: episode[1],
    // Episodes carry theirs as a list.
    subscriptionType: [access.subscriptionType],
    seriesId: title.id,
    seriesTitle: title.title,
    seasonId: place.seasonId,
    seasonNumber: season.number || undefined,
    episodeNumber: number,
    episodeNo: number,
    duration: title.minutes * 60,
    timespan: title.minutes * 60,
    skipInfo: partsOf(place),
    textTracks: [],
    encryptedData: sealContent(id),
    playUrlDetail: [playEntry(origin, stream, 'Full Asset')],
  };
};

/** A card of a rail. */
export const railItem = (title: Title) => ({
  id: title.id,
  contentId: title.id,
  title: title.title,
  defaultTitle: title.title,
  contentType: title.type,
  description: title.description,
  ...pictures(title.id),
  ...accessFields(title.access, title.id),
  isPremium: title.access !== 'free',
  genre: title.genres,
  primaryGenre: title.genres.slice(0, 1),
  secondaryGenre: title.genres,
  releaseYear: title.year,
  rating: title.rating,
  duration: title.minutes * 60,
  /** Televisions show it behind the rails, and write on it. */
  largeScreenImageUrl: picture('scenes', title.id),
});

/** A slide of the banner on top of a page: its picture has no lettering, the app writes on it. */
export const heroItem = (title: Title) => ({
  ...railItem(title),
  mobileBannerImage: picture('heroes', title.id),
  customMobileBannerImage: picture('heroes', title.id),
  customWebBannerImage: picture('scenes', title.id),
});

export const trailerItem = (title: Title) => ({
  ...railItem({ ...title, access: 'free' }),
  id: trailerId(title.id),
  contentId: trailerId(title.id),
  contentType: 'trailer',
  title: `${title.title}: Trailer`,
});

export const recommendation = (title: Title) => {
  const item = railItem(title);
  return {
    ...item,
    images: [
      { type: 'poster', url: item.posterImage },
      { type: 'thumbnail', url: item.thumbnailImage },
    ],
    genrePrimary: item.primaryGenre,
    genreSecondary: item.secondaryGenre,
    audioLanguages: title.languages,
    actor: title.cast,
    director: [title.director],
    producer: ['Mivo Studios'],
    yearOfRelease: title.year,
    allowedOnApplicationDevices: devices,
    seriesId: null,
    seasonNumber: null,
    playUrls: [],
  };
};

/** Search writes films in capitals. */
export const searchItem = (title: Title) => ({
  ...railItem(title),
  contentType: title.type === 'movies' ? 'MOVIES' : 'series',
});

export const episodeSearchItem = ({ title, season, number, episode }: EpisodePlace) => ({
  ...searchItem(title),
  title: episode[0],
  contentType: 'EPISODE',
  seasonNumber: season.number || null,
  episodeNumber: number,
});

const channelPicture = ({ id, pictures }: Channel) => picture('channels', id, pictures);

const channelPictures = (channel: Channel) => ({
  posterImage: channelPicture(channel),
  coverImage: channelPicture(channel),
  boxCoverImage: channelPicture(channel),
  customCircularImage: picture('logos', channel.id, 'svg'),
  thumbnailImage: picture('logos', channel.id, 'svg'),
});

/** Films and series on television look like those of the catalogue. */
const guideEvent = (channel: Channel, showing: Showing, now = Date.now()) => {
  const title = titles.find((one) => one.title === showing.title);
  const isRadio = channel.kind === 'radio';
  return {
    id: showing.eventId,
    eventId: showing.eventId,
    title: showing.title,
    defaultTitle: showing.title,
    description: showing.description,
    eventStartUtc: showing.start,
    eventEndUtc: showing.end,
    live: showing.start <= now && now < showing.end,
    boxCoverImage: title
      ? picture('covers', title.id)
      : isRadio
        ? channelPicture(channel)
        : picture('programmes', slug(showing.title), 'svg'),
    genres: genreGroups(title?.genres ?? channel.genres),
    ageRating: title?.rating ?? 'PG',
    rating: title?.rating ?? 'PG',
    actor: showing.cast,
    director: title ? [title.director] : [],
    producer: ['Mivo Studios'],
    region: 'East Africa',
    language: channel.languages[0],
    duration: `${Math.round((showing.end - showing.start) / 60_000)} min`,
  };
};

export const channelDetails = (channel: Channel, origin: string, showings: Showing[]) => ({
  id: channel.id,
  contentId: channel.id,
  channelId: channel.id,
  // A station carries its place on the dial in its title.
  title: channel.kind === 'radio' ? `${channel.title},${channel.number}` : channel.title,
  defaultTitle: channel.title,
  description: channel.description,
  contentType: 'channel',
  channelType: channel.kind === 'radio' ? 'Radio' : 'TV',
  channelNumber: channel.number,
  ...channelPictures(channel),
  audioLanguages: channel.languages,
  genres: genreGroups(channel.genres),
  ageRating: 'PG',
  yearOfRelease: 2024,
  ...accessFields(channel.access, channel.id, 'MIVO_LIVE'),
  allowedOnApplicationDevices: devices,
  encryptedData: sealContent(channel.id),
  ...playFields(origin, channel.stream),
  playUrlDetail: [playEntry(origin, channel.stream, 'channel')],
  channelDay: showings.map((showing) => guideEvent(channel, showing)),
});

export const channelItem = (channel: Channel) => ({
  id: channel.id,
  contentId: channel.id,
  title: channel.title,
  defaultTitle: channel.title,
  contentType: 'channel',
  channelType: channel.kind === 'radio' ? 'Radio' : 'TV',
  description: channel.description,
  ...channelPictures(channel),
  ...accessFields(channel.access, channel.id, 'MIVO_LIVE'),
  isPremium: channel.access !== 'free',
  genre: channel.genres,
});

/** A channel's card with what is on at this moment; none when the guide doesn't know. */
export const onAirItems = (channel: Channel, control: ControlState) =>
  onAir(channel, control).map((showing) => ({
    ...channelItem(channel),
    title: showing.title,
    startDate: showing.start,
    endDate: showing.end,
    content: {
      currentEpg: guideEvent(channel, showing),
      coverImage: channelPicture(channel),
    },
  }));

export const channelSearchItem = (channel: Channel) => ({
  ...channelItem(channel),
  contentType: 'LIVE TV',
});

export const showingSearchItem = (channel: Channel, showing: Showing) => ({
  ...channelItem(channel),
  id: showing.eventId,
  contentId: showing.eventId,
  title: showing.title,
  contentType: 'EPG',
  channelId: channel.id,
  startTime: showing.start,
  endTime: showing.end,
});
