import type { EpgChannel } from '#/store/records';
import { apiConstants } from './endpoints';
import { ServiceFailure } from './failures';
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
export async function fetchChannelGroups(categoryId: string) {
  const { data } = await accepted(
    sendGetRequest<{ results?: ChannelGroup[] }>(apiConstants.LIVE_CHANNELS(categoryId), {
      params: { limit: 20, offset: 0 },
    }),
  );
  return data?.results ?? [];
}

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
export const fetchChannelDataByEPG_ID = (eventId: string) =>
  fetchChannel(apiConstants.CHANNEL_EPG_DETAILS(eventId));

/** The midnights of the days that a channel's guide covers, in epoch milliseconds. */
export async function fetchChannelEPGDates(contentId: string) {
  const { data } = await accepted(
    sendGetRequest<{ meta?: number[] }>(apiConstants.CHANNEL_DATES(contentId)),
  );
  return data?.meta ?? [];
}
