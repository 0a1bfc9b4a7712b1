import { encipher } from '../accounts/secrets';
import { addressKey, playUrlKey } from '../keys';
import { licencePath, streamAddresses } from './streams/addresses';
import { streamSeconds } from './streams/streams';

/** Fields that the records of titles, episodes and channels have in common. */

export const devices = ['ANDROID', 'IOS', 'WEB', 'ANDROID_TV', 'TVOS'];

export const playFields = (origin: string, stream: string) => {
  const { hls, dash } = streamAddresses(origin, stream);
  return {
    playUrls: encipher(
      JSON.stringify({ hls: { fairplay: hls }, dash: { playready: dash } }),
      Buffer.from(playUrlKey),
    ),
    isDrm: stream === 'protected',
    waterMarking: null,
  };
};

const sealed = (address: string) => encipher(address, Buffer.from(addressKey, 'base64'));

/** Returns an entry of `playUrlDetail`, the other form in which phones get streams. */
export const playEntry = (origin: string, stream: string, contentType: string) => {
  const { hls, dash } = streamAddresses(origin, stream);
  return {
    contentType,
    hls: { fairplay: sealed(hls) },
    dash: { widevine: sealed(dash) },
    licenseAcquisitionUrl: { widevine: sealed(`${origin}/${licencePath}`) },
    duration: streamSeconds(stream),
  };
};

/** The app sends this text back when it asks for a playback session or a licence token. */
export const sealContent = (id: string) => Buffer.from(`content:${id}`).toString('base64url');
export const unsealContent = (text: unknown) =>
  /^content:(.+)$/.exec(Buffer.from(String(text ?? ''), 'base64url').toString())?.[1];

export const picture = (folder: string, id: string, ending = 'webp') =>
  `pictures/${folder}/${id}.${ending}`;

export const pictures = (id: string) => ({
  posterImage: picture('posters', id),
  coverImage: picture('covers', id),
  boxCoverImage: picture('covers', id),
  thumbnailImage: picture('covers', id),
});

export const genreGroups = (genres: string[]) => ({
  primary: [{ genre: genres.slice(0, 1) }],
  secondary: [{ genre: genres }],
});
