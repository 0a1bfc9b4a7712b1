import { V3_CONTENT_TYPE } from '#/constants/content';
import { apiConstants } from './endpoints';
import { isRefusal, ServiceFailure } from './failures';
import { fetchWhole } from './fetching/wholeList';
import { type EpgChannel, type EpgEvent, toChannel } from './readers/channel';
import { toChannelGroup } from './readers/channelGroup';
import { list, number, texts } from './readers/reading';
import { accepted, sendGetRequest } from './requests';

export const getLiveChannels = (categoryId: string) =>
  fetchWhole(
    20,
    async (params) => {
      const { data } = await accepted(
        sendGetRequest<{ results?: unknown }>(apiConstants.LIVE_CHANNELS(categoryId), { params }),
      );
      return list(toChannelGroup)(data?.results) ?? [];
    },
    ({ name }) => name,
  );

async function fetchChannel(path: string) {
  const answer = await accepted(sendGetRequest<{ meta?: unknown }>(path));
  if (!answer.data?.meta) throw new ServiceFailure({ envelope: answer });
  return toChannel(answer.data.meta);
}

/**
 * Fetches a channel with its programmes from `time` (epoch milliseconds) until the end of that day. For a whole day,
 * pass the midnight at which the day begins.
 */
export const fetchChannelData = ({
  contentId,
  time = Date.now(),
}: {
  contentId: string;
  time?: number;
}) => fetchChannel(apiConstants.CHANNEL_DAY(contentId, time));

/** Fetches a channel without its programmes. Televisions get the stream only here. */
export const fetchChannelDetails = (contentId: string) =>
  fetchChannel(apiConstants.CONTENT_DETAIL_SERVICE_V2(V3_CONTENT_TYPE.LIVE, contentId));

/** Fetches the channel of a programme, with only that programme in `channelDay`. */
const fetchChannelDataByEPG_ID = (eventId: string) =>
  fetchChannel(apiConstants.CHANNEL_EPG_DETAILS(eventId));

export interface OpenedChannel {
  channel: EpgChannel;
  /** The programme that the channel was opened for. */
  wanted?: EpgEvent;
}

/** Fetches a channel by a programme's id. If the guide no longer has the programme, `contentId` is used instead. */
export async function fetchOpenedChannel({
  contentId = '',
  eventId,
}: {
  contentId?: string;
  eventId?: string;
}): Promise<OpenedChannel> {
  const ofProgramme = eventId
    ? await fetchChannelDataByEPG_ID(eventId).catch((failure) => {
        if (!contentId) throw failure;
      })
    : undefined;
  const channel =
    ofProgramme ??
    (await fetchChannelData({ contentId }).catch((failure) => {
      // The service may have no guide for televisions. The channel can be watched without it.
      if (isRefusal(failure)) return fetchChannelDetails(contentId);
      throw failure;
    }));
  return {
    channel: { ...channel, contentId: channel.contentId || contentId },
    wanted: ofProgramme?.channelDay[0],
  };
}

const firstPart = { offset: 0, limit: 100 };

async function fetchChannels(path: string, params: typeof firstPart & { genres?: string }) {
  const { data } = await accepted(sendGetRequest<{ meta?: { meta?: unknown } }>(path, { params }));
  return list(toChannel)(data?.meta?.meta) ?? [];
}

const fetchAllChannels = (path: string) =>
  fetchWhole(
    firstPart.limit,
    (part) => fetchChannels(path, part),
    ({ contentId }) => contentId,
  );

/** Fetches a page of channels, with their programmes from `time` until the end of that day. */
export const getMyBoxEpgByEpoch = (time: number, genres?: string, part = firstPart) =>
  fetchChannels(apiConstants.GET_MY_BOX(time), { ...part, genres });

/** Maps the `channelId` of each channel to its name, because `getLiveChannels` returns channels without names. */
export async function fetchChannelNames() {
  const channels = await fetchAllChannels(apiConstants.GET_MY_BOX(Date.now()));
  return new Map(channels.map(({ channelId, title }) => [channelId, title]));
}

/** Fetches all radio stations with the remaining programmes of today. */
export const fetchRadioDataApi = () => fetchAllChannels(apiConstants.FETCH_RADIO_API(Date.now()));

export async function fetchGenreList() {
  const { data } = await accepted(sendGetRequest<{ meta?: unknown }>(apiConstants.GET_EPG_GENRE));
  return [...new Set(texts(data?.meta))];
}

/**
 * Returns one timestamp in epoch milliseconds for each day that the channel's guide covers. The time of day has no
 * meaning.
 */
export async function fetchChannelEPGDates(contentId: string) {
  const { data } = await accepted(
    sendGetRequest<{ meta?: unknown }>(apiConstants.CONTENT_CHANNEL_SERVICE(contentId)),
  );
  return list(number)(data?.meta) ?? [];
}
