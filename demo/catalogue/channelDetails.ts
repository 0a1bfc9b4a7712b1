import { isTelevision } from '../platform';
import type { Call } from '../routes';
import type { Channel } from './channel';
import { devices, genreGroups, picture, playEntry, playFields, sealContent } from './fields';
import { onAir, type Showing } from './guide';
import { slug } from './programmes';
import { titles } from './titles';

export const channelPicture = ({ id, pictures }: Channel) => picture('channels', id, pictures);

export const channelLogo = ({ id }: Channel) => picture('logos', id, 'svg');

/** A programme that is also a film or series in `titles` gets its picture and details from that title. */
const guideEvent = (channel: Channel, showing: Showing, now = Date.now()) => {
  const title = titles.find((one) => one.title === showing.title);
  const isRadio = channel.kind === 'radio';
  return {
    eventId: showing.eventId,
    title: showing.title,
    defaultTitle: showing.title,
    description: showing.description,
    eventStartUtc: showing.start,
    eventEndUtc: showing.end,
    live: showing.start <= now && now < showing.end,
    boxCoverImage: title
      ? picture('covers', title.id)
      : isRadio
        ? channelPicture(channel)
        : picture('programmes', slug(showing.title), 'svg'),
    genres: genreGroups(title?.genres ?? channel.genres),
    ageRating: title?.rating ?? 'PG',
    rating: title?.rating ?? 'PG',
    actor: showing.cast,
    director: title ? [title.director] : [],
    producer: ['Mivo Studios'],
    region: 'East Africa',
    language: channel.languages[0],
    duration: `${Math.round((showing.end - showing.start) / 60_000)} min`,
  };
};

/** What phones need to play a channel. Televisions fetch the stream with the details of the channel. */
const playback = (channel: Channel, { origin }: Call) => ({
  ...playFields(origin, channel.stream),
  playUrlDetail: [playEntry(origin, channel.stream, 'channel')],
  encryptedData: sealContent(channel.id),
  allowedOnApplicationDevices: devices,
});

/**
 * Returns a channel or station with its programmes, in the format that all services of the guide share. Without
 * `showings`, contains only the programme on air.
 */
export const channelDetails = (
  channel: Channel,
  call: Call,
  showings: Showing[] = onAir(channel, call.state.control),
) => ({
  id: `guide-${channel.id}`,
  contentId: channel.id,
  channelId: channel.id,
  // The title of a station also contains its frequency.
  title: channel.kind === 'radio' ? `${channel.title},${channel.number}` : channel.title,
  defaultTitle: channel.title,
  description: channel.description,
  contentType: 'channel',
  boxCoverImage: channelPicture(channel),
  thumbnailImage: channelLogo(channel),
  posterImage: channelPicture(channel),
  audioLanguages: channel.languages,
  genres: genreGroups(channel.genres),
  ageRating: 'PG',
  yearOfRelease: 2024,
  offers: channel.access === 'free' ? [] : [{ contractType: 'Svod', entitlement: ['MIVO_LIVE'] }],
  ...(!isTelevision(call) && playback(channel, call)),
  channelDay: showings.map((showing) => guideEvent(channel, showing)),
});
