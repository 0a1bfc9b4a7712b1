import type { ControlState } from '../controlState';
import type { Channel } from './channel';
import { channelPicture, channelPictures, guideEvent } from './channelDetails';
import { accessFields, devices, picture, pictures } from './fields';
import { onAir, type Showing } from './guide';
import { type EpisodePlace, trailerId } from './records';
import type { Title } from './titles';

/** What rails, lists and the search answer with. */

/** A card of a rail. */
export const railItem = (title: Title) => ({
  id: title.id,
  contentId: title.id,
  title: title.title,
  defaultTitle: title.title,
  contentType: title.type,
  description: title.description,
  ...pictures(title.id),
  ...accessFields(title.access, title.id),
  isPremium: title.access !== 'free',
  genre: title.genres,
  primaryGenre: title.genres.slice(0, 1),
  secondaryGenre: title.genres,
  releaseYear: title.year,
  rating: title.rating,
  duration: title.minutes * 60,
  /** Televisions show it behind the rails, and write on it. */
  largeScreenImageUrl: picture('scenes', title.id),
});

/** A slide of the banner on top of a page: its picture has no lettering, the app writes on it. */
export const heroItem = (title: Title) => ({
  ...railItem(title),
  mobileBannerImage: picture('heroes', title.id),
  customMobileBannerImage: picture('heroes', title.id),
  customWebBannerImage: picture('scenes', title.id),
});

export const trailerItem = (title: Title) => ({
  ...railItem({ ...title, access: 'free' }),
  id: trailerId(title.id),
  contentId: trailerId(title.id),
  contentType: 'trailer',
  title: `${title.title}: Trailer`,
});

export const recommendation = (title: Title) => {
  const item = railItem(title);
  return {
    ...item,
    images: [
      { type: 'poster', url: item.posterImage },
      { type: 'thumbnail', url: item.thumbnailImage },
    ],
    genrePrimary: item.primaryGenre,
    genreSecondary: item.secondaryGenre,
    audioLanguages: title.languages,
    actor: title.cast,
    director: [title.director],
    producer: ['Mivo Studios'],
    yearOfRelease: title.year,
    allowedOnApplicationDevices: devices,
    seriesId: null,
    seasonNumber: null,
    playUrls: [],
  };
};

/** Search writes films in capitals. */
export const searchItem = (title: Title) => ({
  ...railItem(title),
  contentType: title.type === 'movies' ? 'MOVIES' : 'series',
});

export const episodeSearchItem = ({ title, season, number, episode }: EpisodePlace) => ({
  ...searchItem(title),
  title: episode[0],
  contentType: 'EPISODE',
  seasonNumber: season.number || null,
  episodeNumber: number,
});

export const channelItem = (channel: Channel) => ({
  id: channel.id,
  contentId: channel.id,
  title: channel.title,
  defaultTitle: channel.title,
  contentType: 'channel',
  channelType: channel.kind === 'radio' ? 'Radio' : 'TV',
  description: channel.description,
  ...channelPictures(channel),
  ...accessFields(channel.access, channel.id, 'MIVO_LIVE'),
  isPremium: channel.access !== 'free',
  genre: channel.genres,
});

/** A channel's card with what is on at this moment; none when the guide doesn't know. */
export const onAirItems = (channel: Channel, control: ControlState) =>
  onAir(channel, control).map((showing) => ({
    ...channelItem(channel),
    title: showing.title,
    startDate: showing.start,
    endDate: showing.end,
    content: {
      currentEpg: guideEvent(channel, showing),
      coverImage: channelPicture(channel),
    },
  }));

export const channelSearchItem = (channel: Channel) => ({
  ...channelItem(channel),
  contentType: 'LIVE TV',
});

export const showingSearchItem = (channel: Channel, showing: Showing) => ({
  ...channelItem(channel),
  id: showing.eventId,
  contentId: showing.eventId,
  title: showing.title,
  contentType: 'EPG',
  channelId: channel.id,
  startTime: showing.start,
  endTime: showing.end,
});
