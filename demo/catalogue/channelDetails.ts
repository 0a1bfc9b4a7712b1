import { isTelevision } from '../platform';
import type { Call } from '../routes';
import type { Channel } from './channel';
import { devices, genreGroups, picture, playEntry, playFields, sealContent } from './fields';
import type { Showing } from './guide';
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

/** Returns a channel or station with its programmes, in the format that all services of the guide share. */
export const channelDetails = (channel: Channel, call: Call, showings: Showing[]) => {
  const { origin } = call;
  const { playUrls, isDrm, waterMarking } = playFields(origin, channel.stream);
  return {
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
    allowedOnApplicationDevices: devices,
    encryptedData: sealContent(channel.id),
    // Televisions get the streams only as `playUrlDetail`.
    ...(!isTelevision(call) && { playUrls, isDrm }),
    playUrlDetail: [playEntry(origin, channel.stream, 'channel')],
    waterMarking,
    channelDay: showings.map((showing) => guideEvent(channel, showing)),
  };
};
