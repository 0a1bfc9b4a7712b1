/*
 * Answers requests about channels and their programmes. The handlers that need a channel look it
 * up first and refuse with a 404 if there is none. `withProgrammes` then combines the moment in
 * the path, the time zone header and the state of the call into the programmes to send. The
 * channel lists are imported and only read here.
 */
import { said } from '../platform/languages';
import { type Call, get, ok, refuse } from '../routes';
import type { Channel } from './channel';
import { channelDetails, channelLogo, channelPicture } from './channelDetails';
import { findChannel, radioStations, televisionChannels } from './channels';
import { findShowing, guideDates, readMoment, readTimeZone, restOfDay, wholeDay } from './guide';
import { pageOf } from './paging';

const notFound = () => refuse('#ERR-400-404', 'This channel does not exist', 404);

const timeZoneOf = ({ headers }: Call) => readTimeZone(headers['x-timezone']);

/**
 * `find` decides which programmes are included: `restOfDay` by default, or `wholeDay` for the
 * guide. Routes without `:moment` in their path, such as NEXT and PREVIOUS, give `readMoment` the
 * fallback.
 */
const withProgrammes = (channel: Channel, call: Call, find = restOfDay) => {
  const timeZone = timeZoneOf(call);
  const moment = readMoment(call.params.moment ?? '', timeZone);
  return channelDetails(channel, call, find(channel, moment, timeZone, call.state.control));
};

const showChannelDay = (call: Call) => {
  const channel = findChannel(call.params.id ?? '');
  return channel ? ok({ meta: withProgrammes(channel, call) }) : notFound();
};

/**
 * The single programme is wrapped in a list, because `channelDetails` takes the same kind of list
 * here as for a channel's day.
 */
const showProgramme = (call: Call) => {
  const { params, state } = call;
  const found = findShowing(params.id ?? '', state.control);
  if (!found) return refuse('#ERR-400-405', 'This programme does not exist', 404);
  return ok({ meta: channelDetails(found.channel, call, [found.showing]) });
};

const showDates = (call: Call) =>
  findChannel(call.params.id ?? '') ? ok({ meta: guideDates(timeZoneOf(call)) }) : notFound();

const showNeighbour = (step: number) => (call: Call) => {
  // The check for -1 has to come before the step is added: for an unknown id, NEXT would otherwise
  // read index 0 and return the first channel. At either end of the list there is no neighbour,
  // which gives an empty response instead of a 404.
  const position = televisionChannels.findIndex(({ id }) => id === call.params.id);
  if (position < 0) return notFound();
  const neighbour = televisionChannels[position + step];
  return ok(neighbour ? { meta: withProgrammes(neighbour, call) } : {});
};

const showGuide = (channels: Channel[]) => (call: Call) => {
  const { genres } = call.query;
  // `genres` has to equal one whole genre of the channel. Filtering comes before paging, so that a
  // page isn't thinned out by channels that don't match.
  const wanted = channels.filter((channel) => !genres || channel.genres.includes(genres));
  const shown = pageOf(wanted, call.query, 10);
  return ok({ meta: { meta: shown.map((channel) => withProgrammes(channel, call, wholeDay)) } });
};

/** One group for each theme, followed by the groups for one theme in one language. */
const channelGroups = () => {
  // Only the first genre of a channel counts as its theme. The set removes repeats and keeps the
  // order in which the themes first appear.
  const themes = [...new Set(televisionChannels.map(({ genres: [theme = ''] }) => theme))];
  const languages = [undefined, 'English', 'Swahili'];
  return languages.flatMap((language) => themes.map((theme) => ({ theme, language })));
};

/** Returns all channels in groups, for televisions. The id in the path is ignored. */
const showChannelGroups = (call: Call) => {
  // `flatMap` drops a missing language, so a name is either the theme alone or both parts, as in
  // "News · Swahili". A group without matching channels is still sent, with an empty list.
  const results = channelGroups().map(({ theme, language }) => ({
    name: [theme, language].flatMap((name) => (name ? said(name, call) : [])).join(' · '),
    orientation: 'PORTRAIT',
    contentEditorial: televisionChannels
      .filter(({ genres }) => genres[0] === theme)
      .filter(({ languages }) => !language || languages.includes(language))
      .map((channel) => ({
        contentId: channel.id,
        contentType: 'channel',
        content: { posterImage: channelLogo(channel), coverImage: channelPicture(channel) },
      })),
  }));
  return ok({ results });
};

const showGenres = () =>
  ok({ meta: [...new Set(televisionChannels.flatMap(({ genres }) => genres))] });

const service = 'content-detail-service/pub/v1';

/**
 * `mybox/genres` also fits the pattern `mybox/:moment`, so it is listed before it. Keep that order
 * wherever the first match wins.
 */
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
