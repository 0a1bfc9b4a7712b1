import { ownNames } from '../../platform/languages';
import { withAds } from './advertisements';
import { fragmentSeconds, loadTrack } from './fragments';
import type { ContentKey } from './protect';

export type TrackInfo = {
  /** The file in `demo/media` has the same name. */
  name: string;
  kind: 'video' | 'audio';
  language?: string;
  label?: string;
  /** For viewers who can't see: a voice also says what happens in the picture. */
  isDescribed?: boolean;
  width?: number;
  height?: number;
};

export type Subtitles = {
  /** The name of the `.vtt` file in the stream's folder. */
  file: string;
  language: string;
  label: string | undefined;
  /** For viewers who can't hear: they also contain sounds. */
  areForTheDeaf?: boolean;
};

export type Stream = {
  /** Folder in `demo/media`. */
  folder: string;
  tracks: TrackInfo[];
  subtitles: Subtitles[];
  isLive?: boolean;
  /** Only for encrypted streams. */
  contentKey?: ContentKey;
  hasAds?: boolean;
  /** The length if it isn't that of the files. */
  seconds?: number;
};

const video = (height: number): TrackInfo => ({
  name: `video-${height}`,
  kind: 'video',
  height,
  width: { 240: 426, 360: 640, 480: 854 }[height],
});

const audio = (language: string): TrackInfo => ({
  name: `audio-${language}`,
  kind: 'audio',
  language,
  label: ownNames[language],
});

const subtitlesIn = (language: string): Subtitles => ({
  file: language,
  language,
  label: ownNames[language],
});

const onDemand = (folder: string): Stream => ({
  folder,
  tracks: [video(240), video(360), video(480), audio('eng'), audio('swa')],
  subtitles: folder === 'feature' ? [subtitlesIn('eng'), subtitlesIn('swa')] : [],
});

const live = (folder: string): Stream => ({
  folder,
  tracks: [video(240), video(480), audio('eng')],
  subtitles: [],
  isLive: true,
});

const radio = (folder: string): Stream => ({ ...live(folder), tracks: [audio('eng')] });

export const streams: Record<string, Stream> = {
  feature: onDemand('feature'),
  short: onDemand('short'),
  described: {
    ...onDemand('short'),
    tracks: [
      ...onDemand('short').tracks,
      {
        ...audio('eng'),
        name: 'audio-eng-described',
        label: 'English with audio description',
        isDescribed: true,
      },
    ],
    subtitles: [
      subtitlesIn('eng'),
      {
        ...subtitlesIn('eng'),
        file: 'eng-deaf',
        label: 'English for the deaf',
        areForTheDeaf: true,
      },
    ],
  },
  // No subtitles: their times would be wrong after the first advertisement.
  sponsored: { ...onDemand('feature'), subtitles: [], hasAds: true },
  protected: {
    ...onDemand('feature'),
    contentKey: {
      id: Buffer.from('6d69766f2d64656d6f2d6b65792d3031', 'hex'),
      key: Buffer.from('9f2c1b7a40d35e68c1f7a2940be6d853', 'hex'),
    },
  },
  'mivo-news': live('mivo-news'),
  'mivo-sports': live('mivo-sports'),
  'mivo-music': live('mivo-music'),
  'mivo-cinema': live('mivo-cinema'),
  'coast-fm': radio('coast-fm'),
  'city-fm': radio('city-fm'),
};

export const trackOf = ({ folder, hasAds }: Stream, name: string) => {
  const track = loadTrack(folder, name);
  return hasAds ? withAds(track, name) : track;
};

export const fragmentCount = (stream: Stream) =>
  trackOf(stream, stream.tracks[0]?.name ?? '').fragments.length;

export const streamSeconds = (name: string) => {
  const stream = streams[name] as Stream;
  return stream.seconds ?? fragmentCount(stream) * fragmentSeconds;
};

/** Average and peak bits per second, calculated from the sizes of the fragments. */
export const bitRates = (stream: Stream, track: TrackInfo) => {
  const sizes = trackOf(stream, track.name).fragments.map(({ length }) => length * 8);
  const whole = sizes.reduce((sum, size) => sum + size, 0);
  return {
    average: Math.round(whole / sizes.length / fragmentSeconds),
    peak: Math.round(Math.max(...sizes) / fragmentSeconds),
  };
};

export const codecs = { video: 'avc1.4d401e', audio: 'mp4a.40.2' };
