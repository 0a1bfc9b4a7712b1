import {
  accessFields,
  devices,
  genreGroups,
  picture,
  pictures,
  playEntry,
  playFields,
  sealContent,
} from './fields';
import { streamAddresses } from './streams/addresses';
import { streamSeconds } from './streams/streams';
import { type Episode, kitchenEpisodes, type Season, type StreamName, type Title } from './titles';

/** Titles and episodes as their pages and players get them. */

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
