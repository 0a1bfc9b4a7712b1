import { allEpisodes } from '../demo/catalogue/contents';
import { streams } from '../demo/catalogue/streams/streams';
import { kitchenEpisodes, titles } from '../demo/catalogue/titles';

/* What can be watched in an evening: a film, a series with two seasons, and a daily show without seasons. */

/** Seconds of the film and of every episode. */
export const LENGTH = 300;
/** Seconds after which the credits of the series begin. */
const CREDITS = 280;
const TRAILER_LENGTH = 30;

const titleIds = {
  'the film': 'harbour-lights',
  'the series': 'dark-tides',
  'the daily show': 'daily-kitchen',
};

export type TitleName = keyof typeof titleIds;
export const titleNames = Object.keys(titleIds) as TitleName[];
export const idOf = (title: TitleName) => titleIds[title];

const recordOf = (title: TitleName) => {
  const found = titles.find(({ id }) => id === titleIds[title]);
  if (!found) throw new Error(`The catalogue lacks ${titleIds[title]}`);
  return found;
};

export interface Part {
  /** The id of the film or the episode. */
  id: string;
  title: TitleName;
  /** Such as "the film", "S1 E2" or "day 3". */
  name: string;
  /** What players show. */
  shownAs: string;
}

const film: Part = {
  id: titleIds['the film'],
  title: 'the film',
  name: 'the film',
  shownAs: recordOf('the film').title,
};

const episodes = allEpisodes.flatMap(({ id, title, season, number, episode }): Part[] => {
  const name = titleNames.find((one) => titleIds[one] === title.id);
  if (!name) return [];
  const code = season.number ? `S${season.number} E${number}` : `day ${number}`;
  return [{ id, title: name, name: code, shownAs: episode[0] }];
});

/** The film and all episodes in their order, also those that aren't published yet. */
const parts = [film, ...episodes];
const partsByShownTitle = new Map(parts.map((part) => [part.shownAs, part]));

/** Undefined for a trailer. */
export const partShownAs = (title: string) => partsByShownTitle.get(title);
export const partWithId = (id: string) => parts.find((part) => part.id === id);
export const partNamed = (name: string) => parts.find((part) => part.name === name);
export const lengthOf = (title: string) => (partShownAs(title) ? LENGTH : TRAILER_LENGTH);

/** The lists of episodes from which the platform answers, with all their episodes. */
const lists = [
  ...(recordOf('the series').seasons ?? []).map((one) => one.episodes),
  kitchenEpisodes,
].map((list) => ({ list, all: [...list] }));
const [first, second, daily] = lists as [Lists, Lists, Lists];
type Lists = (typeof lists)[number];

/** Sets the programme at the beginning of an evening. */
export function beginProgramme() {
  Object.assign(streams.feature ?? {}, { seconds: LENGTH });
  for (const season of recordOf('the series').seasons ?? []) season.stream = 'feature';
  for (const place of allEpisodes) place.stream = 'feature';
  for (const title of titleNames) recordOf(title).minutes = LENGTH / 60;
  recordOf('the series').markers = { recap: [2, 12], intro: [14, 24], credits: [CREDITS, LENGTH] };
  const published: [Lists, number][] = [
    [first, 3],
    [second, 2],
    [daily, 3],
  ];
  for (const [{ list, all }, count] of published)
    list.splice(0, list.length, ...all.slice(0, count));
}

/** Returns false if there is nothing left to publish. */
export function publishEpisode(title: TitleName) {
  const { list, all } = title === 'the series' ? second : daily;
  const next = all[list.length];
  if (title === 'the film' || !next) return false;
  list.push(next);
  return true;
}

export function publishedParts(title: TitleName) {
  if (title === 'the film') return [film];
  const own = episodes.filter((part) => part.title === title);
  const counts = title === 'the series' ? [first, second] : [daily];
  let start = 0;
  return counts.flatMap(({ list, all }) => {
    start += all.length;
    return own.slice(start - all.length, start - all.length + list.length);
  });
}

export function partAfter({ id, title }: Part) {
  const published = publishedParts(title);
  return published[published.findIndex((part) => part.id === id) + 1];
}
