import { isTelevision } from '../platform';
import type { Call } from '../routes';
import type { Channel } from './channel';
import { channelLogo, channelPicture } from './channelDetails';
import { accessFields, picture } from './fields';
import { onAir, type Showing } from './guide';
import { type EpisodePlace, episodesOf, trailerId } from './records';
import type { Title } from './titles';

/**
 * What rails, lists and the search answer with. Each call has names of its own for the same thing, and so have
 * televisions. An answer holds what its call promises and no more, so that the app can't lean on anything else.
 */

const cover = (title: Title) => picture('covers', title.id);
const poster = (title: Title) => picture('posters', title.id);

const televisionTypes = { movies: 'MOVIE', series: 'SERIES', trailer: 'TRAILER' };

/** Televisions show all of it large while the card has the focus. */
const televisionItem = (title: Title, type: keyof typeof televisionTypes = title.type) => ({
  id: title.id,
  contentType: televisionTypes[type],
  title: title.title,
  description: title.description,
  secondaryGenre: title.genres,
  duration: title.minutes * 60,
  releaseYear: `${title.year}`,
  rating: title.rating,
  boxCoverImage: cover(title),
  posterImage: poster(title),
});

/** A rail may name a season in place of its series. */
const asSeason = (title: Title) => {
  const [first] = episodesOf(title);
  return first && { id: first.seasonId, seriesId: title.id };
};

/** A film or series in a rail. */
export const railItem = (title: Title, call: Call) => {
  if (isTelevision(call)) {
    const season = title.id === 'house-of-indigo' && asSeason(title);
    return { ...televisionItem(title), ...(season && { ...season, contentType: 'SEASON' }) };
  }
  return {
    id: title.id,
    title: title.title,
    contentType: title.type,
    posterImage: poster(title),
    ...(title.type === 'series' ? { boxCoverImage: cover(title) } : { coverImage: cover(title) }),
  };
};

export const trailerItem = (title: Title, call: Call) => {
  const trailer = { id: trailerId(title.id), title: `${title.title}: Trailer` };
  return isTelevision(call)
    ? { ...televisionItem(title, 'trailer'), ...trailer }
    : { ...trailer, contentType: 'trailer', coverImage: cover(title) };
};

/** A film that was begun, or an episode for its series. Cards write on their pictures, which have no lettering. */
export const begunItem = (title: Title, episode: EpisodePlace | undefined, call: Call) => {
  const scene = picture('scenes', title.id);
  const place = episode && {
    id: episode.id,
    seriesId: title.id,
    seasonNumber: episode.season.number || undefined,
  };
  return isTelevision(call)
    ? {
        ...televisionItem(title),
        boxCoverImage: scene,
        ...(episode && { ...place, contentType: 'TV_SHOW', episodeNo: episode.number }),
      }
    : {
        id: title.id,
        title: title.title,
        contentType: title.type,
        customWebBannerImage: scene,
        duration: title.minutes * 60,
        ...(episode && {
          ...place,
          contentType: 'tv_show',
          seasonId: episode.seasonId,
          episodeNumber: episode.number,
        }),
      };
};

/** A slide of the banner on top of a page: its picture has no lettering, the app writes on it. */
export const heroItem = (title: Title, call: Call) => {
  const scene = picture('scenes', title.id);
  if (isTelevision(call)) return { ...televisionItem(title), boxCoverImage: scene };
  const season = title.id === 'signal-hill' && asSeason(title);
  return {
    id: title.id,
    title: title.title,
    contentType: title.type,
    ...(season && { ...season, contentType: 'season' }),
    [title.type === 'movies' ? 'customMobileBannerImage' : 'mobileBannerImage']: picture(
      'heroes',
      title.id,
    ),
    customWebBannerImage: scene,
    // A single genre comes without a list.
    ...(title.genres.length > 1
      ? { secondaryGenre: title.genres }
      : { primaryGenre: title.genres[0] }),
    releaseYear: title.year,
    rating: title.rating,
    isPremium: title.access !== 'free',
    offers: accessFields(title.access, title.id).offers,
  };
};

/** A title as the recommendation engine describes it. */
export const recommendation = (title: Title) => ({
  contentId: title.id,
  title: title.type === 'series' ? '' : title.title,
  defaultTitle: title.title,
  contentType: title.type,
  coverImage: cover(title),
  images: [
    { type: 'thumbnail', url: cover(title) },
    { type: 'poster', url: poster(title) },
  ],
  genrePrimary: title.genres.slice(0, 1),
  genreSecondary: title.genres,
  yearOfRelease: title.year,
  seriesId: null,
  seasonNumber: null,
});

/** A title on a viewer's list. */
export const favourite = (title: Title) => ({
  id: title.id,
  contentType: title.type === 'movies' ? 'MOVIES' : title.type,
  title: title.title,
  genre: title.genres.length > 1 ? title.genres : title.genres[0],
  coverImage: cover(title),
  posterImage: poster(title),
  isPremium: title.access !== 'free',
});

export const favouriteTrailer = (title: Title) => ({
  ...favourite({ ...title, access: 'free' }),
  id: trailerId(title.id),
  contentType: 'trailer',
  title: `${title.title}: Trailer`,
});

export const favouriteChannel = (channel: Channel) => ({
  id: channel.id,
  contentType: 'LIVE TV',
  title: channel.title,
  genre: channel.genres,
  coverImage: channelPicture(channel),
  posterImage: channelPicture(channel),
  isPremium: channel.access !== 'free',
});

export const searchItem = (title: Title) => ({
  id: title.id,
  title: title.title,
  contentType: title.type === 'movies' ? 'MOVIES' : title.type,
  coverImage: cover(title),
  posterImage: poster(title),
});

/** Under the id of its series. */
export const episodeSearchItem = ({ title, season, number, episode }: EpisodePlace) => ({
  ...searchItem(title),
  title: episode[0],
  contentType: 'EPISODE',
  seasonNumber: season.number || null,
  episodeNumber: `${number}`,
});

/** A channel in a rail of channels. Televisions ask the first one for its programme. */
export const channelItem = (channel: Channel, call: Call) =>
  isTelevision(call)
    ? { id: `entry-${channel.id}`, content: { id: channel.id } }
    : {
        id: channel.id,
        title: channel.title,
        contentType: 'channel',
        channelType: channel.kind === 'radio' ? 'Radio' : 'TV',
        customCircularImage: channelLogo(channel),
        coverImage: channelPicture(channel),
      };

/** A channel's card with what is on at this moment; none when the guide doesn't know. */
export const onAirItems = (channel: Channel, call: Call) =>
  onAir(channel, call.state.control).map((showing) => {
    const shared = { id: channel.id, title: channel.title };
    const { title: showTitle, start, end } = showing;
    return isTelevision(call)
      ? {
          ...shared,
          contentType: 'CHANNEL',
          boxCoverImage: channelPicture(channel),
          content: { currentEpg: { showTitle, startTime: `${start}`, endTime: `${end}` } },
        }
      : {
          ...shared,
          contentType: 'channel',
          coverImage: channelPicture(channel),
          startDate: start,
          endDate: end,
          content: { currentEpg: { showTitle } },
        };
  });

export const channelSearchItem = (channel: Channel) => ({
  id: channel.id,
  title: channel.title,
  contentType: 'LIVE TV',
  channelType: channel.kind === 'radio' ? 'Radio' : 'TV',
  coverImage: channelPicture(channel),
});

export const showingSearchItem = (channel: Channel, showing: Showing) => ({
  ...channelSearchItem(channel),
  id: showing.eventId,
  title: showing.title,
  contentType: 'EPG',
  channelId: channel.id,
  startTime: showing.start,
  endTime: showing.end,
});
