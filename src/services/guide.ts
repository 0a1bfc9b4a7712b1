import type { EpgChannel } from '#/store/records';
import { apiConstants } from './endpoints';
import { accepted, sendGetRequest } from './requests';

async function fetchMeta<Meta>(path: string) {
  const { data } = await accepted(sendGetRequest<{ meta?: Meta }>(path));
  return data?.meta;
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
}) => fetchMeta<EpgChannel>(apiConstants.CHANNEL_DAY(contentId, time));

/** The channel of a programme; the programme is the one entry of its `channelDay`. */
export const fetchChannelDataByEPG_ID = (eventId: string) =>
  fetchMeta<EpgChannel>(apiConstants.CHANNEL_EPG_DETAILS(eventId));

/** The midnights of the days that a channel's guide covers, in epoch milliseconds. */
export const fetchChannelEPGDates = (contentId: string) =>
  fetchMeta<number[]>(apiConstants.CONTENT_CHANNEL_SERVICE(contentId, 'dates'));

/** The channel beside this one, or nothing at the end of the row. */
export const getNextPrevLiveChannelData = (
  contentId: string,
  state: 'NEXT' | 'PREVIOUS' = 'NEXT',
) => fetchMeta<EpgChannel>(apiConstants.CONTENT_CHANNEL_SERVICE(contentId, state));
