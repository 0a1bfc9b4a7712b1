/*
 * Answers requests for the details of a title, trailer, episode or channel, for the episodes of a
 * series or season, and for an episode's neighbours. Each handler finds the content by id, then
 * has it formatted by one of two sets of functions, chosen by whether the caller is a television.
 * An unknown id leads to the same 404 refusal everywhere.
 */
import { isTelevision } from '../platform';
import { type Call, get, ok, refuse } from '../routes';
import { channelDetails } from './channelDetails';
import { findContent } from './contents';
import { pageOf } from './paging';
import {
  episodeDetails,
  episodesOf,
  listedEpisode,
  neighbourDetails,
  titleDetails,
  trailerDetails,
} from './records';
import { televisionDetails } from './televisionRecords';
import { findTitle } from './titles';

/**
 * Needs every key that the handlers use on `recordsFor`, as does `televisionDetails`.
 */
const phoneDetails = {
  title: titleDetails,
  trailer: trailerDetails,
  episode: episodeDetails,
  neighbour: neighbourDetails,
  listedEpisode,
  channel: channelDetails,
};

const recordsFor = (call: Call) => (isTelevision(call) ? televisionDetails : phoneDetails);

const notFound = () => refuse('#ERR-300-404', 'Content not found', 404);

/** Links may lack the content type, so only the id counts. */
const detailsOf = (call: Call) => {
  const records = recordsFor(call);
  // A missing or unknown id yields undefined here, which ends in the default case and becomes a
  // 404.
  const content = findContent(call.params.id ?? '');
  switch (content?.kind) {
    case 'title':
      return records.title(content.title, call);
    case 'trailer':
      return records.trailer(content.title, call);
    case 'episode':
      return records.episode(content.place, call);
    case 'channel':
      return records.channel(content.channel, call);
    default:
      return undefined;
  }
};

const showDetails = (call: Call) => {
  const meta = detailsOf(call);
  return meta ? ok({ meta, detail: {} }) : notFound();
};

/** Televisions get the last episode first, unless they ask for the other order. */
const inAskedOrder = <Item>(items: Item[], call: Call) =>
  isTelevision(call) && call.query.sort !== 'asc' ? [...items].reverse() : items;

const showEpisodes = (isWanted: (seasonId: string) => boolean, call: Call) => {
  const { params, query } = call;
  // Accepts series and season ids alike: "abc-s2" becomes "abc", while "abc" stays as it is.
  const seriesId = (params.id ?? '').replace(/-s\d+$/, '');
  const title = findTitle(seriesId);
  if (!title) return notFound();
  const episodes = episodesOf(title).filter((episode) => isWanted(episode.seasonId));
  // Reverses before paging, so that a television's first page holds the last episodes rather than
  // the first ones reversed.
  const shown = pageOf(inAskedOrder(episodes, call), query, 10);
  // `map` passes the index as second argument, so `listedEpisode` doesn't receive the call.
  return ok({ meta: { episodeDetails: shown.map(recordsFor(call).listedEpisode) } });
};

/** Returns the next or previous episode, also across seasons. */
const showNeighbour = (step: number) => (call: Call) => {
  const content = findContent(call.params.id ?? '');
  if (content?.kind !== 'episode') return notFound();
  const episodes = episodesOf(content.place.title);
  const position = episodes.findIndex(({ id }) => id === content.place.id);
  // Before the first or after the last episode this is undefined, which gives an empty success,
  // not a 404. A step of 0 returns the episode itself.
  const neighbour = episodes[position + step];
  return ok(neighbour ? { meta: recordsFor(call).neighbour(neighbour, call) } : {});
};

const service = 'content-detail-service/pub';

export const detailRoutes = [
  get(`${service}/v2/:type/:id`, showDetails),
  get(`${service}/v2/:id`, showDetails),
  get(`${service}/v2/season_episode/:id`, (call) =>
    showEpisodes((seasonId) => seasonId === call.params.id, call),
  ),
  get(`${service}/v2/series_episode/:id`, (call) => showEpisodes(() => true, call)),
  get(`${service}/v1/episode/:id`, showNeighbour(0)),
  get(`${service}/v1/episode/:id/NEXT`, showNeighbour(1)),
  get(`${service}/v1/episode/:id/PREVIOUS`, showNeighbour(-1)),
];
