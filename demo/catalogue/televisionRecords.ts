/*
 * Builds the records that televisions get from the fuller ones in `records`. Each is cut to the
 * fields in `televisionFields` first, and then gets fields that are added only here, such as
 * `genreList` and `playUrlDetail`. The streams come from `asset`, which all playable records
 * share.
 */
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
import { cutForTelevision } from './televisionFields';
import type { StreamName, Title } from './titles';

/**
 * Details of titles, episodes and channels for televisions. They contain what a page shows, what has to be paid for,
 * and the streams. Players use the addresses of streams and licences unchanged. Phones get many more fields.
 */

const asset = (contentType: string, stream: string, { origin, state }: Call) => {
  const { hls, dash } = streamAddresses(origin, stream);
  // Only the protected stream needs a token. The same one goes into the manifest addresses and the
  // licence address; for other streams the manifest addresses have no query and the licence
  // address has an empty token.
  const token = stream === 'protected' ? newLicenceToken(state.catalogue) : undefined;
  const query = token ? `?token=${token}` : '';
  return {
    contentType,
    dash: { widevine: `${dash}${query}` },
    // Apple's televisions can't play DASH.
    hls: { fairplay: `${hls}${query}` },
    licenseAcquisitionUrl: `${origin}/${licencePath}?token=${token ?? ''}`,
    duration: streamSeconds(stream),
  };
};

/**
 * The running time replaces the length of the demo stream, so it has to come after the spread: 112
 * minutes give 6720 seconds.
 */
const fullAsset = ({ minutes }: Title, stream: StreamName, call: Call) => ({
  ...asset('Full Asset', stream, call),
  duration: minutes * 60,
});

const genresOf = ({ genres }: Title) => ({ secondary: [{ genre: genres }] });

const seasonsOf = (title: Title) => {
  // The local `episodeDetails` hides the imported function of that name here. It can be missing,
  // in which case the field stays undefined instead of being cut.
  const { episodeDetails, ...seasons } = seriesFields(title);
  return {
    ...seasons,
    episodeDetails: episodeDetails && cutForTelevision('episodeGroups', episodeDetails),
  };
};

/**
 * The added fields come after the cut, since `cutForTelevision` would drop them: they aren't in
 * its list.
 */
const detailsOf = (title: Title, record: object) => ({
  ...cutForTelevision('title', record),
  language: title.languages[0],
  genreList: genresOf(title),
  boxCoverImage: picture('scenes', title.id),
});

/**
 * The stream comes from the place of the episode, but the running time from its title, as it is
 * the same for all episodes.
 */
const episode = (place: EpisodePlace, call: Call) => ({
  ...cutForTelevision('episode', episodeDetails(place, call)),
  genreList: genresOf(place.title),
  playUrlDetail: [fullAsset(place.title, place.stream, call)],
});

export const televisionDetails = {
  title: (title: Title, call: Call) => {
    const details = detailsOf(title, titleDetails(title, call));
    const trailer = asset('Preview_Asset', 'short', call);
    // A series itself offers only the trailer; its full assets belong to the episodes. A film
    // lists the full asset first, and falls back to the stream "feature".
    return title.type === 'series'
      ? { ...details, ...seasonsOf(title), playUrlDetail: [trailer] }
      : {
          ...details,
          playUrlDetail: [fullAsset(title, title.stream ?? 'feature', call), trailer],
        };
  },
  trailer: (title: Title, call: Call) => ({
    ...detailsOf(title, trailerDetails(title, call)),
    playUrlDetail: [asset('Full Asset', 'short', call)],
  }),
  episode,
  neighbour: episode,
  /** Describes the programme on air, together with the stream of the channel. */
  channel: (channel: Channel, call: Call) => {
    // The guide may have nothing on air. Then the title of the channel is shown, and the times are
    // undefined.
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
  listedEpisode: (place: EpisodePlace) => cutForTelevision('listedEpisode', listedEpisode(place)),
};
