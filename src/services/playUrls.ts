import { MediaURLAssetType } from '#/constants/playback';
import { store } from '#/store';
import { selectConfig } from '#/store/selectors';
import { type AssetPlayUrl, assetIn, type PlaybackUrls, type Streams } from './readers/title';

export interface Stream {
  playbackUrl: PlaybackUrls;
  /** Some backends send the URL of the licence server together with the stream, others in `DrmCredentials`. */
  licenceServer?: string;
}

export async function decipherPlayUrls(playUrls = ''): Promise<PlaybackUrls> {
  const { decryptUrl } = await import('#/utils/cipher');
  const key = selectConfig(store.getState())?.config?.input ?? '';
  return JSON.parse(decryptUrl(playUrls, key) ?? '');
}

/** Encrypted URLs are Base64, which has no colon. */
const isPlain = (address: string) => address.includes(':');

async function decipherAsset({ hls, dash, licenseAcquisitionUrl }: AssetPlayUrl): Promise<Stream> {
  const { decryptContent } = await import('#/utils/cipher');
  const { cryptKey, isEncryptionEnabled = false } = selectConfig(store.getState()) ?? {};
  const decipher = (address?: string) =>
    !address || isPlain(address)
      ? address
      : (decryptContent(address, cryptKey, isEncryptionEnabled) ?? undefined);
  return {
    playbackUrl: {
      hls: { fairplay: decipher(hls?.fairplay) },
      dash: { playready: decipher(dash?.widevine) },
    },
    licenceServer: decipher(licenseAcquisitionUrl),
  };
}

const { fullAsset, preview, channel } = MediaURLAssetType;

/** Televisions get the stream of a channel as a "Full Asset", and it may also have another `contentType`. */
const channelIn = (assets: Streams['playUrlDetail']) =>
  assetIn(assets, channel) ?? assetIn(assets, fullAsset) ?? assets?.[0];

/** `kind` is one of `MediaURLAssetType`; `preview` is the trailer. Rejects if there is no such stream. */
export async function streamOf(
  { playUrls, trailerUrls, playUrlDetail }: Streams,
  kind: string = fullAsset,
): Promise<Stream> {
  const trailer = trailerUrls?.playbackUrl;
  if (kind === preview && trailer) return { playbackUrl: trailer };
  if (kind !== preview && playUrls) return { playbackUrl: await decipherPlayUrls(playUrls) };
  const asset = kind === channel ? channelIn(playUrlDetail) : assetIn(playUrlDetail, kind);
  if (!asset) throw new Error('No stream');
  return decipherAsset(asset);
}

export const hasStream = ({ playUrls, playUrlDetail }: Streams) =>
  !!playUrls || !!playUrlDetail?.length;

export const hasTrailer = ({ trailerUrls, playUrlDetail }: Streams) =>
  !!trailerUrls?.playbackUrl || !!assetIn(playUrlDetail, preview);
