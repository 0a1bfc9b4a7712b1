import { isTelevision } from '../platform';
import { said } from '../platform/languages';
import type { Call } from '../routes';
import type { Channel } from './channel';
import { channelLogo, channelPicture } from './channelDetails';
import { picture } from './fields';
import { onAir, type Showing } from './guide';
import { type EpisodePlace, episodesOf, offersOf, trailerId } from './records';
import type { Title } from './titles';

/**
 * Items in the responses for rails, lists and the search. Each service has its own field names, and others for
 * televisions. Items contain only the fields that a service is sure to send, so that the app doesn't rely on any
 * others.
 */

const cover = (title: Title) => picture('covers', title.id);
const poster = (title: Title) => picture('posters', title.id);

const televisionTypes = { movies: 'MOVIE', series: 'SERIES', trailer: 'TRAILER' };

/** Televisions show these details in large type while the card has the focus. */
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

/** Some rails contain a season instead of its series. */
const asSeason = (title: Title) => {
  const [first] = episodesOf(title);
  return first && { id: first.seasonId, seriesId: title.id };
};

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

const trailerName = ({ title }: Title, call: Call) => said(`${title}: Trailer`, call);

export const trailerItem = (title: Title, call: Call) => {
  const trailer = { id: trailerId(title.id), title: trailerName(title, call) };
  return isTelevision(call)
    ? { ...televisionItem(title, 'trailer'), ...trailer }
    : { ...trailer, contentType: 'trailer', coverImage: cover(title) };
};

/**
 * An item of "Continue Watching": a film, or a series with its current episode. The app writes the title on the card,
 * so the picture has no text.
 */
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
        watchDuration: undefined,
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

/** A slide of the banner at the top of a page. The app writes the title on it, so the picture has no text. */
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
    // A single genre is sent as a text instead of a list.
    ...(title.genres.length > 1
      ? { secondaryGenre: title.genres }
      : { primaryGenre: title.genres[0] }),
    releaseYear: title.year,
    rating: title.rating,
    isPremium: title.access !== 'free',
    offers: offersOf(title, title.id),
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

export const favouriteTrailer = (title: Title, call: Call) => ({
  ...favourite({ ...title, access: 'free' }),
  id: trailerId(title.id),
  contentType: 'trailer',
  title: trailerName(title, call),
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

/** The `id` is that of the series. The app finds the episode by the numbers of season and episode. */
export const episodeSearchItem = ({ title, season, number, episode }: EpisodePlace) => ({
  ...searchItem(title),
  title: episode[0],
  contentType: 'EPISODE',
  seasonNumber: season.number || null,
  episodeNumber: `${number}`,
});

/** Televisions only get the ids, and fetch the programmes of the first channel. */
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

/** Returns a channel with the programme on air, or nothing if the guide has a gap. */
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
