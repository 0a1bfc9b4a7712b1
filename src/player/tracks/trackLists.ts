import platformFlags from '#/platform/flags';
import type { AudioOrTextTrack, LoadEvent, VideoTrack } from '#/platform/video/types';
import type { CurrentProfile } from '#/store/records';
import { isSameLanguage } from '#/utils/languages';
import { defaultAudioValue, defaultSubtitleValue, defaultVideoQuality } from '../constants';
import type { AudioEntry, QualityEntry, SelectedMediaTrack, SubtitleEntry } from './entries';
import { trackName } from './trackName';

/** What the viewer prefers, according to the profile or to the last time that they watched the film or episode. */
export interface WantedTracks {
  audioLanguage?: string;
  subtitleLanguage?: string;
  /** Pixels. Missing for automatic quality. */
  videoHeight?: number;
}

export interface TrackLists {
  audioTracks: AudioEntry[];
  textTracks: SubtitleEntry[];
  videoTracks: QualityEntry[];
}

export interface TrackSelections {
  selectedAudioTrack: SelectedMediaTrack;
  selectedTextTrack: SelectedMediaTrack;
  selectedVideoTrack: QualityEntry;
}

/** Reads the height from a `trackId` like "video_480p". Some devices report `height` instead. */
const heightOf = ({ trackId, height = 0 }: VideoTrack) =>
  Number(/(\d+)p/.exec(trackId ?? '')?.[1] ?? height);

/**
 * Returns the entry for automatic quality, then one entry per height with its highest bit rate. Televisions list the
 * greatest height first, phones the lowest.
 */
function formatVideoTracks(tracks: VideoTrack[]): QualityEntry[] {
  const bitrates = new Map<number, number>();
  for (const track of tracks) {
    const height = heightOf(track);
    bitrates.set(height, Math.max(bitrates.get(height) ?? 0, track.bitrate ?? 0));
  }
  const entries = [...bitrates].sort(([one], [other]) =>
    platformFlags.isTV ? other - one : one - other,
  );
  const highest = Math.max(...bitrates.values());
  return [['' as const, highest] as const, ...entries].map(([height, bitrate], index) => ({
    index,
    height,
    bitrate,
    disabled: false,
    type: 'resolution',
  }));
}

/** `titles` maps language codes to names. */
export function listTracks(
  { audioTracks, textTracks, videoTracks }: Omit<LoadEvent, 'duration'>,
  titles: Record<string, string> = {},
): TrackLists {
  // Some devices shorten the language codes of the stream, for instance "swa" to "sw".
  const titleOf = (language?: string) =>
    Object.entries(titles).find(([code]) => language && isSameLanguage(code, language))?.[1];
  const named = <Track extends AudioOrTextTrack>(track: Track) => ({
    ...track,
    title: titleOf(track.language) ?? (trackName(track.title) || undefined),
  });
  return {
    audioTracks: audioTracks?.length
      ? audioTracks.map((track) => ({ ...named(track), type: 'language' as const }))
      : [defaultAudioValue],
    textTracks: [
      defaultSubtitleValue,
      ...(textTracks ?? []).filter(({ language }) => language !== '').map(named),
    ],
    videoTracks: videoTracks?.length ? formatVideoTracks(videoTracks) : [defaultVideoQuality],
  };
}

const languageIn = (tracks: { language?: string }[], wanted?: string) =>
  wanted ? tracks.find(({ language }) => isSameLanguage(language, wanted))?.language : undefined;

/**
 * Selects the tracks that the viewer prefers. Where the stream lacks them, selects its first language, no subtitles and
 * automatic quality.
 */
export function chooseTracks(
  { audioTracks, textTracks, videoTracks }: TrackLists,
  { audioLanguage, subtitleLanguage, videoHeight }: WantedTracks,
): TrackSelections {
  const inLanguage = (value?: string): SelectedMediaTrack => ({ type: 'language', value });
  return {
    selectedAudioTrack: inLanguage(
      languageIn(audioTracks, audioLanguage) ?? audioTracks[0]?.language,
    ),
    selectedTextTrack: inLanguage(
      languageIn(textTracks, subtitleLanguage) ?? defaultSubtitleValue.language,
    ),
    selectedVideoTrack:
      videoTracks.find(({ height }) => videoHeight && height === videoHeight) ??
      videoTracks.find(({ height }) => !height) ??
      defaultVideoQuality,
  };
}

/** Values in profiles that stand for "no preference". */
const NO_LANGUAGES = ['none', 'off'];
const languageOf = (wish = '') => (NO_LANGUAGES.includes(wish) ? undefined : wish || undefined);

/** `videoQuality` is a text like "480P" or "Auto". */
export const wishesOf = ({
  audioLanguage,
  subtitleLanguage,
  videoQuality = '',
}: CurrentProfile): WantedTracks => ({
  audioLanguage: languageOf(audioLanguage),
  subtitleLanguage: languageOf(subtitleLanguage),
  videoHeight: Number.parseInt(videoQuality, 10) || undefined,
});

/** Returns the selections for a stream that hasn't loaded yet, so its tracks are still unknown. */
export const selectionsAhead = (wanted: WantedTracks): TrackSelections => ({
  selectedAudioTrack: wanted.audioLanguage
    ? { type: 'language', value: wanted.audioLanguage }
    : { type: 'system' },
  selectedTextTrack: {
    type: 'language',
    value: wanted.subtitleLanguage ?? defaultSubtitleValue.language,
  },
  selectedVideoTrack: { ...defaultVideoQuality, height: wanted.videoHeight ?? 0 },
});
