import type { RouteParams } from '#/navigation/params';
import { useFetched } from '#/services/fetched';
import { fetchChannelData, fetchChannelDataByEPG_ID } from '#/services/guide';
import type { EpgChannel, EpgEvent } from '#/store/records';

export interface OpenedChannel {
  channel: EpgChannel & { contentId: string };
  /** The programme that the page was opened for. */
  wanted?: EpgEvent;
}

type ChannelIds = RouteParams['LiveDetails'];

/** The programme goes first. If the guide has lost it, its channel is still there. */
async function fetchOpened({ contentId = '', eventId }: ChannelIds): Promise<OpenedChannel> {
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

export function useChannel(ids: ChannelIds) {
  const { answer, failure, reload } = useFetched(() => fetchOpened(ids));
  return { opened: answer, failure, reload };
}
