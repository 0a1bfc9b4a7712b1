import platformFlags from '#/platform/flags';
import type { AudioOrTextTrack, LoadEvent, VideoTrack } from '#/platform/video/types';
import type { CurrentProfile } from '#/store/types';
import { isSameLanguage, textIn } from '#/utils/languages';
import { defaultAudioValue, defaultSubtitleValue, defaultVideoQuality } from '../constants';
import type { AudioEntry, QualityEntry, SelectedMediaTrack, SubtitleEntry } from './entries';
import { trackName } from './trackName';

/** What the viewer prefers, according to the profile or to the last time that they watched the film or episode. */
export interface WantedTracks {
  audioLanguage?: string;
  subtitleLanguage?: string;
  /** Only set if there were several tracks in the language. */
  audioTitle?: string;
  subtitleTitle?: string;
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

const inLanguage = <Track extends { language?: string }>(tracks: Track[], wanted?: string) =>
  tracks.filter(({ language }) => isSameLanguage(language, wanted));

/**
 * Names tracks by their language. Several tracks in one language keep their own titles, which say for instance that one
 * has audio description. Equal names are numbered.
 */
function nameTracks<Track extends AudioOrTextTrack>(
  tracks: Track[],
  languageNames?: Record<string, string>,
) {
  const names = tracks.map(({ language, title }) => {
    // Some devices shorten the language codes of the stream, for instance "swa" to "sw".
    const languageName = textIn(languageNames, language);
    const ownName = trackName(title);
    const isAlone = inLanguage(tracks, language).length === 1;
    return (isAlone && languageName) || ownName || languageName || undefined;
  });
  return tracks.map((track, place) => {
    const name = names[place];
    const number = names.slice(0, place + 1).filter((other) => other === name).length;
    return { ...track, title: name && number > 1 ? `${name} ${number}` : name };
  });
}

/** `languageNames` maps language codes to names. */
export function listTracks(
  { audioTracks, textTracks, videoTracks }: Omit<LoadEvent, 'duration'>,
  languageNames?: Record<string, string>,
): TrackLists {
  const subtitles = (textTracks ?? []).filter(({ language }) => language !== '');
  return {
    audioTracks: audioTracks?.length
      ? nameTracks(audioTracks, languageNames).map((track) => ({ ...track, type: 'language' }))
      : [defaultAudioValue],
    textTracks: [defaultSubtitleValue, ...nameTracks(subtitles, languageNames)],
    videoTracks: videoTracks?.length ? formatVideoTracks(videoTracks) : [defaultVideoQuality],
  };
}

/** Selects a track by its language, or by its index if other tracks have the same language. */
export const selectionOf = (
  { language, index, title }: AudioEntry | SubtitleEntry,
  tracks: (AudioEntry | SubtitleEntry)[],
): SelectedMediaTrack => ({
  type: 'language',
  value: language,
  ...(inLanguage(tracks, language).length > 1 && { index, title }),
});

/** Selects the wanted track. If the stream lacks it, the selection also names it for the next stream. */
function select(
  tracks: (AudioEntry | SubtitleEntry)[],
  wanted: NonNullable<SelectedMediaTrack['wanted']>,
  otherwise: AudioEntry | SubtitleEntry,
): SelectedMediaTrack {
  const candidates = wanted.value ? inLanguage(tracks, wanted.value) : [];
  const found = candidates.find(({ title }) => title === wanted.title) ?? candidates[0];
  const selection = selectionOf(found ?? otherwise, tracks);
  const isMet = !wanted.value || (found && (!wanted.title || found.title === wanted.title));
  return isMet ? selection : { ...selection, wanted };
}

/**
 * Selects the tracks that the viewer prefers. Where the stream lacks them, selects its first language, no subtitles and
 * automatic quality.
 */
export function chooseTracks(
  { audioTracks, textTracks, videoTracks }: TrackLists,
  { audioLanguage, audioTitle, subtitleLanguage, subtitleTitle, videoHeight }: WantedTracks,
): TrackSelections {
  const [firstAudio = defaultAudioValue] = audioTracks;
  const audio = { value: audioLanguage, title: audioTitle };
  const subtitles = { value: subtitleLanguage, title: subtitleTitle };
  const automatic = videoTracks.find(({ height }) => !height) ?? defaultVideoQuality;
  return {
    selectedAudioTrack: select(audioTracks, audio, firstAudio),
    selectedTextTrack: select(textTracks, subtitles, defaultSubtitleValue),
    selectedVideoTrack: videoTracks.find(({ height }) => videoHeight && height === videoHeight) ?? {
      ...automatic,
      wanted: videoHeight,
    },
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
    ? { type: 'language', value: wanted.audioLanguage, title: wanted.audioTitle }
    : { type: 'system' },
  selectedTextTrack: {
    type: 'language',
    value: wanted.subtitleLanguage ?? defaultSubtitleValue.language,
    title: wanted.subtitleTitle,
  },
  selectedVideoTrack: { ...defaultVideoQuality, height: wanted.videoHeight ?? 0 },
});
