import type { Channel } from './channel';
import { findChannel } from './channels';
import { type EpisodePlace, episodesOf, trailerId } from './records';
import { streamSeconds } from './streams/streams';
import { findTitle, type Title, titles } from './titles';

const episodes = new Map(titles.flatMap(episodesOf).map((place) => [place.id, place]));
const trailers = new Map(titles.map((title) => [trailerId(title.id), title]));

export const allEpisodes = [...episodes.values()];

export type Content =
  | { kind: 'title'; title: Title }
  | { kind: 'trailer'; title: Title }
  | { kind: 'episode'; place: EpisodePlace }
  | { kind: 'channel'; channel: Channel };

/** No two contents have the same id, whatever their kind. */
export const findContent = (id: string): Content | undefined => {
  const title = findTitle(id);
  if (title) return { kind: 'title', title };
  const place = episodes.get(id);
  if (place) return { kind: 'episode', place };
  const trailer = trailers.get(id);
  if (trailer) return { kind: 'trailer', title: trailer };
  const channel = findChannel(id);
  return channel && { kind: 'channel', channel };
};

/** The length of the stream. Players report positions in it, not in the running time that the page shows. */
export const playingSeconds = (content: Content) => {
  if (content.kind === 'episode') return streamSeconds(content.place.stream);
  if (content.kind === 'title') return streamSeconds(content.title.stream ?? 'feature');
  return streamSeconds('short');
};
