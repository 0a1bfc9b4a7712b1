import { V3_CONTENT_TYPE } from '#/constants/content';
import { MediaURLAssetType } from '#/constants/playback';
import type { VideoSource } from '#/platform/video/types';
import { createLatest } from '#/services/fetching/latest';
import { fetchChannelDetails, fetchOpenedChannel } from '#/services/guide';
import { hasStream, streamOf } from '#/services/playUrls';
import type { EpgChannel, EpgEvent } from '#/services/readers/channel';
import { getFullImagePath } from '#/store/images';
import { createObservableRecord } from '#/utils/observableRecord';
import type { FailurePrompt } from '../constants';
import { fetchCredentials } from '../preparation/credentials';
import { createPlaybackSession } from '../preparation/playbackSession';
import { promptFor } from '../preparation/promptFor';
import { streamAddress } from '../preparation/streamAddress';
import { videoSource } from '../preparation/videoSource';
import type { PlayerContent } from '../types';

const describe = (channel: EpgChannel, programme?: EpgEvent): PlayerContent => ({
  title: programme?.title ?? '',
  ageRating: programme?.rating,
  contentId: programme?.eventId,
  contentType: V3_CONTENT_TYPE.LIVE,
  posterUrl: getFullImagePath(programme?.boxCoverImage || channel.boxCoverImage),
  genre: programme?.genres?.secondary ?? [],
  waterMarking: channel.waterMarking,
});

/** Stream addresses expire, so the record of a channel that was played before is fetched again. */
const playedChannels = new WeakSet<EpgChannel>();

async function renewed(channel: EpgChannel) {
  if (playedChannels.has(channel)) {
    const answer = await fetchOpenedChannel(channel).catch(() => undefined);
    return answer?.channel ?? channel;
  }
  playedChannels.add(channel);
  return channel;
}

const withStream = async (channel: EpgChannel) =>
  hasStream(channel) ? channel : { ...(await fetchChannelDetails(channel.contentId)), ...channel };

async function fetchSource(channel: EpgChannel) {
  const { playbackUrl, licenceServer } = await streamOf(channel, MediaURLAssetType.channel);
  if (!streamAddress(playbackUrl)) throw new Error('No stream for this device');
  const drmCredentials = await fetchCredentials(channel, licenceServer);
  return videoSource({ playbackUrl, drmCredentials });
}

interface ChannelPlaybackOptions {
  channel: EpgChannel;
  onKeepAlive: () => void;
  onFailure: (prompt: FailurePrompt) => void;
}

/** Fetches what a channel needs to play: its stream, a licence token and a playback session. */
export function createChannelPlayback({
  channel: opened,
  onKeepAlive,
  onFailure,
}: ChannelPlaybackOptions) {
  let channel = opened;
  const playing = createObservableRecord({
    metaData: describe(channel),
    source: undefined as VideoSource | undefined,
  });
  const latest = createLatest();
  const session = createPlaybackSession({ onKeepAlive, onRefuse: () => stop('CONCURRENCY') });

  function stop(prompt: FailurePrompt) {
    latest.cancel();
    playing.set('source', undefined);
    onFailure(prompt);
  }

  /** A live stream outlasts its licence, and needs a valid token to request the next licence. */
  async function renewLicenceToken(source: VideoSource) {
    const credentials = await fetchCredentials(channel).catch(() => undefined);
    // Changes the source in place, because a new object would make the video view reload the stream.
    if (source.drm && credentials) source.drm.authorization = credentials.authXmlToken;
  }

  return {
    playing,
    session,
    async start() {
      playing.set('source', undefined);
      try {
        channel = await latest(renewed(opened).then(withStream));
        session.open(channel.encryptedData);
        playing.set('source', await latest(fetchSource(channel)));
      } catch (failure) {
        stop(promptFor(failure));
      }
    },
    /**
     * Opens a playback session for the new programme. The stream continues without a reload, unless the service refuses
     * the session. Without `programme`, the guide has a gap or the schedule of a new day hasn't arrived yet.
     */
    showProgramme(programme?: EpgEvent) {
      playing.set('metaData', describe(channel, programme));
      const source = playing.get('source');
      if (!source || !programme) return;
      session.open(channel.encryptedData);
      renewLicenceToken(source);
    },
    close() {
      latest.cancel();
      session.close();
    },
  };
}
