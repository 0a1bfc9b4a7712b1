import { PLAYER_MODE, type PlayerMode } from './constants';

/**
 * Controls that exist in portrait (P) and in landscape (L). The columns are for trailers, for films and episodes, and
 * for live channels. Controls that aren't listed, such as play and pause, always exist.
 */
const PLAYER_FEATURE_CONFIG = {
  backButtonEnabled: ['P L', 'P L', 'L'],
  titleInfoEnabled: ['L', 'L', 'L'],
  pinchZoomEnabled: ['L', 'L', 'L'],
  brightnessVolumeSliderEnabled: ['L', 'L', 'L'],
  forwardRewindEnabled: ['L', 'L', ''],
  seekBarEnabled: ['L', 'L', ''],
  playFromBeginning: ['', 'L', ''],
  playbackRateEnabled: ['L', 'L', ''],
  qualityEnabled: ['L', 'L', 'L'],
  multiAudioAndSubtitleEnabled: ['L', 'L', 'L'],
  nextEpisodeEnabled: ['', 'L', ''],
  reportIssueEnabled: ['L', 'L', 'L'],
  audioEnableDisable: ['', '', 'P'],
} as const;

export type PlayerFeatures = { [Name in keyof typeof PLAYER_FEATURE_CONFIG]?: boolean };

const columns: Record<string, number> = {
  trailer: 0,
  movies: 1,
  tv_show: 1,
  channel: 2,
};

export function featuresOf(contentType: string | undefined, mode: PlayerMode): PlayerFeatures {
  const column = columns[contentType ?? ''];
  if (column === undefined) return {};
  const letter = mode === PLAYER_MODE.LANDSCAPE ? 'L' : 'P';
  return Object.fromEntries(
    Object.entries(PLAYER_FEATURE_CONFIG).map(([name, cells]) => [
      name,
      !!cells[column]?.includes(letter),
    ]),
  );
}
