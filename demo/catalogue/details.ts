import { type Call, get, ok, refuse } from '../routes';
import { channelDetails } from './channelDetails';
import { findContent } from './contents';
import { onAir } from './guide';
import { pageOf } from './paging';
import {
  episodeDetails,
  episodesOf,
  listedEpisode,
  neighbourDetails,
  titleDetails,
  trailerDetails,
} from './records';
import { findTitle } from './titles';

const notFound = () => refuse('#ERR-300-404', 'Content not found', 404);

/** Links may lack the content type, so only the id counts. */
const detailsOf = (call: Call) => {
  const { params, state } = call;
  const content = findContent(params.id ?? '');
  switch (content?.kind) {
    case 'title':
      return titleDetails(content.title, call);
    case 'trailer':
      return trailerDetails(content.title, call);
    case 'episode':
      return episodeDetails(content.place, call);
    case 'channel':
      return channelDetails(content.channel, call, onAir(content.channel, state.control));
    default:
      return undefined;
  }
};

const showDetails = (call: Call) => {
  const meta = detailsOf(call);
  return meta ? ok({ meta, detail: {} }) : notFound();
};

const showEpisodes = (isWanted: (seasonId: string) => boolean, call: Call) => {
  const { params, query } = call;
  const seriesId = (params.id ?? '').replace(/-s\d+$/, '');
  const title = findTitle(seriesId);
  if (!title) return notFound();
  const episodes = episodesOf(title).filter((episode) => isWanted(episode.seasonId));
  const shown = pageOf(episodes, query, 10).map((place) => listedEpisode(place, call));
  return ok({ meta: { episodeDetails: shown } });
};

/** Returns the next or previous episode, also across seasons. */
const showNeighbour = (step: number) => (call: Call) => {
  const content = findContent(call.params.id ?? '');
  if (content?.kind !== 'episode') return notFound();
  const episodes = episodesOf(content.place.title);
  const position = episodes.findIndex(({ id }) => id === content.place.id);
  const neighbour = episodes[position + step];
  return ok(neighbour ? { meta: neighbourDetails(neighbour, call) } : {});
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
