import { V3_CONTENT_TYPE } from '#/constants/content';
import { MediaURLAssetType } from '#/constants/playback';
import type { VideoSource } from '#/platform/video/types';
import { createLatest } from '#/services/fetching/latest';
import { fetchChannelData } from '#/services/guide';
import { streamOf } from '#/services/playUrls';
import type { EpgChannel, EpgEvent } from '#/services/records/channel';
import { getFullImagePath } from '#/store/images';
import { createObservableRecord } from '#/utils/observableRecord';
import type { FailurePrompt } from '../constants';
import { createPlaybackSession } from '../preparation/playbackSession';
import { promptFor } from '../preparation/promptFor';
import { fetchCredentials } from '../preparation/title';
import { isPlayable, videoSource } from '../preparation/videoSource';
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

/** The channels that a player has begun with. */
const begunWith = new WeakSet<EpgChannel>();

/** Addresses of streams run out: who begins with a channel for the second time asks for it anew. */
async function renewed(channel: EpgChannel) {
  if (begunWith.has(channel)) return fetchChannelData(channel).catch(() => channel);
  begunWith.add(channel);
  return channel;
}

async function fetchSource(channel: EpgChannel) {
  const { playbackUrl, licenceServer } = await streamOf(channel, MediaURLAssetType.channel);
  if (!isPlayable(playbackUrl)) throw new Error('No stream for this device');
  const drmCredentials = await fetchCredentials(channel, licenceServer);
  return videoSource({ playbackUrl, drmCredentials });
}

interface ChannelPlaybackOptions {
  channel: EpgChannel;
  onKeepAlive: () => void;
  /** Nothing can play; the prompt that says why. */
  onFailure: (prompt: FailurePrompt) => void;
}

/** Prepares playback of a channel: finds out what has to be known for it. Its programmes come and go, the stream stays. */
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

  /** Licences run out while the stream goes on: it asks for the next one with the newest token. */
  async function renewLicenceToken(source: VideoSource) {
    const credentials = await fetchCredentials(channel).catch(() => undefined);
    // In place: another source would be loaded anew.
    if (source.drm && credentials) source.drm.authorization = credentials.authXmlToken;
  }

  return {
    /** The programme on air, and the stream once it is known. */
    playing,
    session,
    async start() {
      playing.set('source', undefined);
      try {
        channel = await latest(renewed(opened));
        session.open(channel.encryptedData);
        playing.set('source', await latest(fetchSource(channel)));
      } catch (failure) {
        stop(promptFor(failure));
      }
    },
    /** Each programme asks anew whether it may be watched. */
    showProgramme(programme?: EpgEvent) {
      const isNext = programme?.eventId !== playing.get('metaData').contentId;
      playing.set('metaData', describe(channel, programme));
      const source = playing.get('source');
      if (!source || !isNext) return;
      session.open(channel.encryptedData);
      renewLicenceToken(source);
    },
    close() {
      latest.cancel();
      session.close();
    },
  };
}
