import type { Call } from '../routes';
import type { Channel } from './channel';
import { picture } from './fields';
import { onAir } from './guide';
import {
  type EpisodePlace,
  episodeDetails,
  listedEpisode,
  seriesFields,
  titleDetails,
  trailerDetails,
} from './records';
import { newLicenceToken } from './state';
import { licencePath, streamAddresses } from './streams/addresses';
import { streamSeconds } from './streams/streams';
import type { StreamName, Title } from './titles';

/**
 * Details of titles, episodes and channels for televisions. They contain what a page shows, what has to be paid for, and
 * the streams. Players use the addresses of streams and licences unchanged. Phones get many more fields.
 */

/** Returns a copy of a record with only the named fields. */
export const only = <Fields extends object, Name extends keyof Fields>(
  fields: Fields,
  ...names: Name[]
) => Object.fromEntries(names.map((name) => [name, fields[name]])) as Pick<Fields, Name>;

const asset = (contentType: string, stream: string, { origin, state }: Call) => {
  const { hls, dash } = streamAddresses(origin, stream);
  const token = stream === 'protected' ? newLicenceToken(state.catalogue) : undefined;
  // Players tell the kind of a stream by the end of its address.
  const complete = (address: string, ending: string) =>
    token ? `${address}?token=${token}&as=.${ending}` : address;
  return {
    contentType,
    dash: { widevine: complete(dash, 'mpd') },
    // Apple's televisions can't play DASH.
    hls: { fairplay: complete(hls, 'm3u8') },
    licenseAcquisitionUrl: `${origin}/${licencePath}?token=${token ?? ''}`,
    duration: streamSeconds(stream),
  };
};

const fullAsset = ({ minutes }: Title, stream: StreamName, call: Call) => ({
  ...asset('Full Asset', stream, call),
  duration: minutes * 60,
});

const genresOf = ({ genres }: Title) => ({ secondary: [{ genre: genres }] });

/** In a series without seasons, televisions have to derive the number of episodes from the groups. */
const seasonsOf = (title: Title) => {
  const { episodeDetails: groups, ...seasons } = seriesFields(title);
  return { ...seasons, episodeDetails: groups && only(groups, 'episodeGrouping', 'episodeOffset') };
};

const details = (title: Title, call: Call) => ({
  ...only(
    titleDetails(title, call),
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
  ),
  language: title.languages[0],
  genreList: genresOf(title),
  boxCoverImage: picture('scenes', title.id),
});

const episode = (place: EpisodePlace, call: Call) => ({
  ...only(
    episodeDetails(place, call),
    'contentId',
    'title',
    'description',
    'rating',
    'entitlements',
    'subscriptionType',
  ),
  genreList: genresOf(place.title),
  playUrlDetail: [fullAsset(place.title, place.stream, call)],
});

export const televisionDetails = {
  title: (title: Title, call: Call) => {
    const trailer = asset('Preview_Asset', 'short', call);
    return title.type === 'series'
      ? { ...details(title, call), ...seasonsOf(title), playUrlDetail: [trailer] }
      : {
          ...details(title, call),
          playUrlDetail: [fullAsset(title, title.stream ?? 'feature', call), trailer],
        };
  },
  trailer: (title: Title, call: Call) => ({
    ...details(title, call),
    ...only(trailerDetails(title, call), 'contentId', 'contentType', 'title', 'offers'),
    playUrlDetail: [asset('Full Asset', 'short', call)],
  }),
  episode,
  neighbour: episode,
  /** Describes the programme on air, together with the stream of the channel. */
  channel: (channel: Channel, call: Call) => {
    const [programme] = onAir(channel, call.state.control);
    return {
      title: programme?.title ?? channel.title,
      genre: channel.genres,
      language: channel.languages,
      rating: 'PG',
      startTime: programme?.start,
      endTime: programme?.end,
      playUrlDetail: [asset('Full Asset', channel.stream, call)],
    };
  },
  listedEpisode: (place: EpisodePlace) =>
    only(
      listedEpisode(place),
      'contentId',
      'title',
      'description',
      'boxCoverImage',
      'episodeNumber',
      'offers',
    ),
};
