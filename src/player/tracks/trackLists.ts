import platformFlags from '#/platform/flags';
import type { AudioOrTextTrack, LoadEvent, VideoTrack } from '#/platform/video/types';
import type { CurrentProfile } from '#/store/records';
import { isSameLanguage } from '#/utils/languages';
import { defaultAudioValue, defaultSubtitleValue, defaultVideoQuality } from '../constants';
import type { AudioEntry, QualityEntry, SelectedMediaTrack, SubtitleEntry } from './entries';

/** What a viewer would like to see and hear, from their profile or from the last time. */
export interface WantedTracks {
  audioLanguage?: string;
  subtitleLanguage?: string;
  /** Lines of the picture; nothing for automatic. */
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

/** "480" of a track named "video_480p", else the height that the device reports. */
const heightOf = ({ trackId, height = 0 }: VideoTrack) =>
  Number(/(\d+)p/.exec(trackId ?? '')?.[1] ?? height);

/** One entry per height, that of the highest bit rate. The automatic one comes first; televisions go down from the best. */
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

/** The choices that a loaded stream offers. `titles` names languages by their codes. */
export function listTracks(
  { audioTracks, textTracks, videoTracks }: Omit<LoadEvent, 'duration'>,
  titles: Record<string, string> = {},
): TrackLists {
  // Devices shorten the codes that a stream is written with.
  const titleOf = (language?: string) =>
    Object.entries(titles).find(([code]) => language && isSameLanguage(code, language))?.[1];
  const named = <Track extends AudioOrTextTrack>(track: Track) => ({
    ...track,
    title: titleOf(track.language) ?? track.title,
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

/** What comes closest to the viewer's wishes: the first language, no subtitles, automatic quality. */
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

/** How profiles say that they have no preference. */
const NO_LANGUAGES = ['none', 'off'];
const languageOf = (wish = '') => (NO_LANGUAGES.includes(wish) ? undefined : wish || undefined);

/** The profile's preferences; its quality reads "480P" or "Auto". */
export const wishesOf = ({
  audioLanguage,
  subtitleLanguage,
  videoQuality = '',
}: CurrentProfile): WantedTracks => ({
  audioLanguage: languageOf(audioLanguage),
  subtitleLanguage: languageOf(subtitleLanguage),
  videoHeight: Number.parseInt(videoQuality, 10) || undefined,
});

/** For a stream that has not named its tracks yet. */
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
