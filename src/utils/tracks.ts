/*
 * Turns the track lists of a video player into uniform options for audio and subtitles, and marks
 * high video qualities. Both track parsers keep the order of the input and store the position as
 * `index`. Missing lists give empty results.
 */
import platformFlags from '#/platform/flags';

/** An audio or subtitle track as the video players of televisions report it. */
interface PlayerTrack {
  title?: string;
  label?: string;
  language?: string;
  identifier?: string;
  selected?: boolean;
  isDefault?: boolean;
}

/** The subtitle option without an `identifier` switches subtitles off. */
export interface TrackOption {
  index: number;
  selected: boolean;
  title: string;
  language: string;
  identifier?: string;
}

/** Some streams have technical track names: "1:English_2:program_audio" is "English". */
const betweenColons = (name: string) => name.split(':')[1] ?? name;
const beforeUnderscore = (name: string) => name.split('_')[0];

/**
 * Returns an empty string for a missing name, which lets the caller fall back to the language. The
 * result "default" is not empty, so it hides the language.
 */
function audioTitle(name = '') {
  if (name.includes('program_audio')) return beforeUnderscore(betweenColons(name));
  if (name.includes('_Audio')) return beforeUnderscore(name);
  return name.includes('1/') || name === 'Unknown' ? 'default' : name;
}

export const parseAudioData = (tracks: PlayerTrack[] = []): TrackOption[] =>
  tracks.map(({ title, label, language, identifier, selected, isDefault }, index) => ({
    index,
    selected: selected ?? isDefault ?? index === 0,
    title: audioTitle(title || label) || language || 'default',
    language: language || 'default',
    identifier,
  }));

/**
 * Unlike audio, no subtitle track is selected unless the player says so.
 */
export const parseSubtitleData = (tracks: PlayerTrack[] = []): TrackOption[] =>
  tracks.map(({ title, label, language, identifier, selected = false }, index) => {
    // On Android TV the label is ignored and the identifier serves as the name when there is no
    // title.
    const name = title || (platformFlags.isAndroidTv ? identifier : label) || '';
    return {
      index,
      selected,
      title: (name.includes('subs') ? betweenColons(name) : name) || language || 'default',
      language: language || 'default',
      identifier: identifier === 'off' ? undefined : identifier,
    };
  });

/**
 * Removes no quality, only replaces the title above 480. An empty or missing height becomes 0 or
 * NaN, which both fail the comparison.
 */
export const restrictVideoQuality = <Quality extends { height?: number | '' }>(
  qualities: Quality[] = [],
) =>
  qualities.map((quality) =>
    Number(quality.height) > 480
      ? { ...quality, title: `${quality.height} (VIP)` }
      : { ...quality },
  );
