import { said } from '../platform/languages';
import { type Call, get, ok, refuse } from '../routes';
import type { Channel } from './channel';
import { channelDetails } from './channelDetails';
import { findChannel, radioStations, televisionChannels } from './channels';
import { findShowing, guideDates, readMoment, readTimeZone, restOfDay } from './guide';
import { channelItem } from './items';
import { pageOf } from './paging';

const notFound = () => refuse('#ERR-400-404', 'This channel does not exist', 404);

const timeZoneOf = ({ headers }: Call) => readTimeZone(headers['x-timezone']);

const withDay = (channel: Channel, call: Call) => {
  const timeZone = timeZoneOf(call);
  const from = readMoment(call.params.moment ?? '', timeZone);
  const showings = restOfDay(channel, from, timeZone, call.state.control);
  return channelDetails(channel, call.origin, showings);
};

const showChannelDay = (call: Call) => {
  const channel = findChannel(call.params.id ?? '');
  return channel ? ok({ meta: withDay(channel, call) }) : notFound();
};

const showProgramme = ({ params, origin, state }: Call) => {
  const found = findShowing(params.id ?? '', state.control);
  if (!found) return refuse('#ERR-400-405', 'This programme does not exist', 404);
  return ok({ meta: channelDetails(found.channel, origin, [found.showing]) });
};

const showDates = (call: Call) =>
  findChannel(call.params.id ?? '') ? ok({ meta: guideDates(timeZoneOf(call)) }) : notFound();

const showNeighbour = (step: number) => (call: Call) => {
  const position = televisionChannels.findIndex(({ id }) => id === call.params.id);
  if (position < 0) return notFound();
  const neighbour = televisionChannels[position + step];
  return ok(neighbour ? { meta: withDay(neighbour, call) } : {});
};

const showGuide = (channels: Channel[]) => (call: Call) => {
  const { genres } = call.query;
  const wanted = channels.filter((channel) => !genres || channel.genres.includes(genres));
  return ok(
    { meta: { meta: pageOf(wanted, call.query, 10).map((channel) => withDay(channel, call)) } },
    { count: wanted.length },
  );
};

/** Televisions list the channels by what they are about. */
const showChannelGroups = (call: Call) => {
  const names = new Set(televisionChannels.map(({ genres: [main = ''] }) => main));
  const results = [...names].map((name) => ({
    name: said(name, call),
    orientation: 'PORTRAIT',
    contentEditorial: televisionChannels
      .filter(({ genres: [main] }) => main === name)
      .map(channelItem)
      .map((channel) => ({
        contentId: channel.id,
        contentType: channel.contentType,
        content: {
          name: channel.title,
          posterImage: channel.thumbnailImage,
          coverImage: channel.coverImage,
        },
      })),
  }));
  return ok({ results });
};

const showGenres = () =>
  ok({ meta: [...new Set(televisionChannels.flatMap(({ genres }) => genres))] });

const service = 'content-detail-service/pub/v1';

export const liveRoutes = [
  get(`${service}/channel-day/:id/:moment`, showChannelDay),
  get(`${service}/epg/:id`, showProgramme),
  get(`${service}/channel/:id/dates`, showDates),
  get(`${service}/channel/:id/NEXT`, showNeighbour(1)),
  get(`${service}/channel/:id/PREVIOUS`, showNeighbour(-1)),
  get('gateway/api-provider/v1/category/:id', showChannelGroups),
  get(`${service}/mybox/genres`, showGenres),
  get(`${service}/mybox/:moment`, showGuide(televisionChannels)),
  get(`${service}/radio/mybox/:moment`, showGuide(radioStations)),
];
