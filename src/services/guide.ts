import type { EpgChannel, EpgEvent } from '#/store/records';
import { apiConstants } from './endpoints';
import { ServiceFailure } from './failures';
import { fetchWhole } from './fetching/wholeList';
import { accepted, sendGetRequest } from './requests';

/** Channels that belong together. */
export interface ChannelGroup {
  name?: string;
  /** One of `ORIENTATIONS`: which picture of its channels is meant. */
  orientation?: string;
  contentEditorial?: {
    contentId?: string;
    contentType?: string;
    content?: { name?: string; posterImage?: string; coverImage?: string };
  }[];
}

/** The channels of a category, in groups. */
export const fetchChannelGroups = (categoryId: string) =>
  fetchWhole(20, async (params) => {
    const { data } = await accepted(
      sendGetRequest<{ results?: ChannelGroup[] }>(apiConstants.LIVE_CHANNELS(categoryId), {
        params,
      }),
    );
    return data?.results ?? [];
  });

async function fetchChannel(path: string) {
  const answer = await accepted(sendGetRequest<{ meta?: EpgChannel }>(path));
  if (!answer.data?.meta) throw new ServiceFailure({ envelope: answer });
  return answer.data.meta;
}

/**
 * A channel with its programmes from `time` on, in epoch milliseconds: now for what is on air and
 * the rest of today, a midnight for a whole day.
 */
export const fetchChannelData = ({
  contentId,
  time = Date.now(),
}: {
  contentId: string;
  time?: number;
}) => fetchChannel(apiConstants.CHANNEL_DAY(contentId, time));

/** The channel of a programme; the programme is the one entry of its `channelDay`. */
const fetchChannelDataByEPG_ID = (eventId: string) =>
  fetchChannel(apiConstants.CHANNEL_EPG_DETAILS(eventId));

export interface OpenedChannel {
  channel: EpgChannel & { contentId: string };
  /** The programme that the channel was opened for. */
  wanted?: EpgEvent;
}

/** The programme goes first. If the guide has lost it, its channel is still there. */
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
  const channel = ofProgramme ?? (await fetchChannelData({ contentId }));
  return {
    channel: { ...channel, contentId: channel.contentId ?? contentId },
    wanted: ofProgramme?.channelDay?.[0],
  };
}

const firstPart = { offset: 0, limit: 100 };

async function fetchChannels(path: string, params: typeof firstPart & { genres?: string }) {
  const { data } = await accepted(
    sendGetRequest<{ meta?: { meta?: EpgChannel[] } }>(path, { params }),
  );
  return data?.meta?.meta ?? [];
}

/** All channels, or those of a genre, with their programmes from `time` until the end of its day. */
export const getMyBoxEpgByEpoch = (time: number, genres?: string, part = firstPart) =>
  fetchChannels(apiConstants.GET_MY_BOX(time), { ...part, genres });

/** All radio stations with what is left of today. */
export function fetchRadioData() {
  const path = apiConstants.FETCH_RADIO_API(Date.now());
  return fetchWhole(firstPart.limit, (part) => fetchChannels(path, part));
}

/** What the channels of the guide can be chosen by. */
export async function fetchGenreList() {
  const { data } = await accepted(sendGetRequest<{ meta?: string[] }>(apiConstants.GET_GENRES));
  return [...new Set(data?.meta)];
}

/** The midnights of the days that a channel's guide covers, in epoch milliseconds. */
export async function fetchChannelEPGDates(contentId: string) {
  const { data } = await accepted(
    sendGetRequest<{ meta?: number[] }>(apiConstants.CHANNEL_DATES(contentId)),
  );
  return data?.meta ?? [];
}
