import { isTelevision } from '../platform';
import type { Call } from '../routes';

/** Phones get these records as a whole, televisions only the fields that are listed here. */
const televisionFields = {
  title: [
    'contentId',
    'contentType',
    'title',
    'description',
    'rating',
    'yearOfRelease',
    'audioLanguages',
    'actor',
    'director',
    'offers',
  ],
  episode: [
    'contentId',
    'title',
    'description',
    'rating',
    // What has to be paid for.
    'entitlements',
    'subscriptionType',
  ],
  listedEpisode: ['contentId', 'title', 'description', 'boxCoverImage', 'episodeNumber'],
  /** Without `episodeCount`: televisions only learn the number of episodes from the groups. */
  episodeGroups: ['episodeGrouping', 'episodeOffset'],
  favourite: ['id', 'contentType', 'title', 'coverImage', 'posterImage'],
  searchResult: ['id', 'contentType', 'coverImage', 'posterImage'],
  similarTitle: ['id', 'coverImage', 'posterImage'],
  historyEntry: ['contentEditorial', 'progress', 'primary'],
  watchedTitle: ['id', 'watchDuration'],
};

export const cutForTelevision = <Fields extends object>(
  kind: keyof typeof televisionFields,
  fields: Fields,
) => {
  const names = televisionFields[kind];
  const kept = Object.entries(fields).filter(([name]) => names.includes(name));
  return Object.fromEntries(kept) as Partial<Fields>;
};

/** Leaves out the fields that televisions don't get, if the request comes from one. */
export const asPromised = <Fields extends object>(
  call: Call,
  kind: keyof typeof televisionFields,
  fields: Fields,
): Partial<Fields> => (isTelevision(call) ? cutForTelevision(kind, fields) : fields);
