/*
 * Turns titles and episodes of the catalogue into the field names that phone pages and players
 * expect. A title goes straight into its details, while a series is first spread into places,
 * which tie an episode to its season, its ids and its stream. The episode records are built from
 * such a place, so ids, prices and pictures agree between lists and players. Later spreads
 * overwrite earlier ones in several records, so the order of the fields matters.
 */
import type { Call } from '../routes';
import { devices, genreGroups, picture, pictures, playFields, sealContent } from './fields';
import { streamAddresses } from './streams/addresses';
import { streamSeconds } from './streams/streams';
import { type Episode, kitchenEpisodes, type Season, type StreamName, type Title } from './titles';

/**
 * Details of titles and episodes, for the pages and players of phones. Each service has its own field names. Those of
 * televisions are in `televisionRecords.ts`.
 */

export const trailerId = (id: string) => `${id}-trailer`;

/** A series without seasons is listed as one season with the number 0. */
const seasonsOf = (title: Title): Season[] =>
  title.groupSize ? [{ number: 0, episodes: kitchenEpisodes }] : (title.seasons ?? []);

/**
 * An episode together with what it inherits. The episode itself has no id, so `id` and `seasonId`
 * are derived from its position.
 */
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

/**
 * Season 2 of `x` becomes `x-s2`. Number 0 stands for a series without seasons, whose id is used
 * unchanged, so its first episode is `x-e1`.
 */
const seasonId = (title: Title, season: Season) =>
  season.number ? `${title.id}-s${season.number}` : title.id;

/**
 * Ids depend on the order of the episodes: inserting one in the middle renames those after it, and
 * saved positions that use the old ids would then point to other episodes. The stream of the
 * season wins over that of the title.
 */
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

/** Sends some numbers as texts, because the real services do so, too. */
const written = (number: number, { access }: Title) => (access === 'free' ? `${number}` : number);

/**
 * Services send the kind of an offer as `contractType` or as `subscriptionType`. Free titles have no offers. `id` is
 * that of the film or season that can be rented.
 */
export const offersOf = ({ access, isInPacks }: Title, id: string) => {
  const pack = { contractType: 'Svod', entitlement: ['MIVO_PLUS'] };
  const rental = { subscriptionType: 'Tvod', entitlement: [`RENT_${id}`] };
  // With id `x-s1`, a rented title asks for `RENT_x-s1`. If it is also in packs, the pack follows
  // as a second offer, so either entitlement is listed. `isInPacks` has no effect on the other
  // kinds of access.
  return { free: undefined, pack: [pack], rent: isInPacks ? [rental, pack] : [rental] }[access];
};

/** What players need in addition to the address of the stream. */
const playerFields = (id: string, stream: StreamName) => ({
  encryptedData: sealContent(id),
  adsEnabled: stream === 'sponsored',
  waterMarking: null,
});

const streamFields = (stream: StreamName, { origin }: Call) => {
  const { playUrls, isDrm } = playFields(origin, stream);
  return { playUrls, isDrm };
};

/**
 * The trailer addresses don't depend on the title: each one plays the `short` stream.
 */
const trailerUrls = ({ origin }: Call) => {
  const { hls, dash } = streamAddresses(origin, 'short');
  return { playbackUrl: { hls: { fairplay: hls }, dash: { playready: dash } } };
};

const commonFields = (title: Title) => ({
  title: title.title,
  description: title.description,
  rating: title.rating,
  yearOfRelease: title.year,
  genreList: genreGroups(title.genres),
  audioLanguages: title.languages,
  actor: title.cast,
  director: [title.director],
});

export const titleDetails = (title: Title, call: Call) => {
  // Streams that are set on single seasons are not looked at here. They only reach the records of
  // episodes.
  const stream = title.stream ?? 'feature';
  return {
    ...commonFields(title),
    contentId: title.id,
    contentType: title.type,
    offers: offersOf(title, title.id),
    ...playerFields(title.id, stream),
    ...(title.type === 'series' && seriesFields(title)),
    defaultTitle: title.title,
    ...pictures(title.id),
    detailCoverImage: picture('scenes', title.id),
    genre: title.genres,
    producer: ['Mivo Studios'],
    textTracks: null,
    allowedOnApplicationDevices: devices,
    timespan: title.minutes * 60,
    ...streamFields(stream, call),
    trailerUrls: trailerUrls(call),
  };
};

/**
 * Returns one of two shapes. Series with a `groupSize` are open and list ranges of episodes, the
 * others list their seasons.
 */
export const seriesFields = (title: Title) => {
  const { groupSize } = title;
  if (!groupSize) {
    return {
      isOpen: false,
      seasonList: seasonsOf(title).map((season) => ({
        id: seasonId(title, season),
        seasonNumber: written(season.number, title),
        episodeCount: written(season.episodes.length, title),
      })),
    };
  }
  const count = kitchenEpisodes.length;
  return {
    isOpen: true,
    episodeDetails: {
      episodeOffset: `${groupSize}`,
      episodeCount: count,
      episodeGrouping: Array.from({ length: Math.ceil(count / groupSize) }, (_, index) => {
        // With 25 episodes in groups of 10, the ranges are 1-10, 11-20 and 21-25. The last one is
        // cut at the number of episodes.
        const first = index * groupSize + 1;
        return `${first}-${Math.min(first + groupSize - 1, count)}`;
      }),
    },
  };
};

/**
 * Builds on the details of the title as if it were free, which drops the offers and makes
 * `written` send texts. The fields below the spread must stay there, because they replace the id,
 * name, length and sealed id of the title itself.
 */
export const trailerDetails = (title: Title, call: Call) => ({
  ...titleDetails({ ...title, access: 'free', stream: 'short' }, call),
  contentId: trailerId(title.id),
  contentType: 'trailer',
  title: `${title.title}: Trailer`,
  timespan: Math.round(streamSeconds('short')),
  encryptedData: sealContent(trailerId(title.id)),
});

const stillOf = ({ id, title, season, number }: EpisodePlace) => {
  // A season can borrow the stills of another one. Without `picturesOf` no season matches, and the
  // episode uses its own id.
  const lent = seasonsOf(title).find((one) => one.number === season.picturesOf);
  // Starts again when the lending season is shorter: with 4 episodes there, episode 6 gets the
  // still of episode 2, as (6 - 1) % 4 + 1 is 2.
  const name = lent ? `${seasonId(title, lent)}-e${((number - 1) % lent.episodes.length) + 1}` : id;
  return picture('stills', name);
};

const partsOf = ({ title: { markers }, season, number }: EpisodePlace) => {
  if (!markers) return undefined;
  const part = ([startTime, endTime]: [number, number]) => ({ startTime, endTime });
  // The very first episode has nothing to recap, so that button is left out.
  const isFirst = season.number === 1 && number === 1;
  return {
    skipRecap: isFirst ? undefined : part(markers.recap),
    skipIntro: part(markers.intro),
    skipCredit: part(markers.credits),
  };
};

/** Returns the details for a player that fetches the next episode. They name the season, but not the series. */
export const neighbourDetails = (place: EpisodePlace, call: Call) => {
  const { id, title, season, episode, stream } = place;
  // Free titles have no offers, and the empty list keeps `entitlements` a list for them, too.
  const offers = offersOf(title, place.seasonId) ?? [];
  return {
    contentId: id,
    contentType: 'tv_show',
    title: episode[0],
    rating: title.rating,
    // A single genre is sent as a text instead of a list.
    genre: title.genres.length > 1 ? title.genres : title.genres[0],
    genreList: genreGroups(title.genres),
    boxCoverImage: picture('covers', title.id),
    seasonId: season.number ? place.seasonId : null,
    entitlements: offers.flatMap(({ entitlement }) => entitlement),
    subscriptionType: [{ free: 'Free', pack: 'Svod', rent: 'Tvod' }[title.access]],
    skipInfo: partsOf(place),
    ...playerFields(id, stream),
    ...streamFields(stream, call),
  };
};

/**
 * The spread of the episode replaces the title of the series with that of the episode. It has no
 * description, so that has to be set separately, or the text of the series would remain.
 */
export const episodeDetails = (place: EpisodePlace, call: Call) => ({
  ...commonFields(place.title),
  ...neighbourDetails(place, call),
  description: place.episode[1],
});

/**
 * Prices are those of the season, because seasons are rented as a whole. The duration is that of
 * the title, so it is the same for each episode of a series.
 */
export const listedEpisode = (place: EpisodePlace) => {
  const { id, title, season, number, episode } = place;
  return {
    contentId: id,
    title: episode[0],
    description: episode[1],
    boxCoverImage: stillOf(place),
    episodeNumber: written(number, title),
    offers: offersOf(title, place.seasonId),
    seasonNumber: season.number ? written(season.number, title) : null,
    seasonId: season.number ? place.seasonId : null,
    duration: title.minutes * 60,
  };
};
