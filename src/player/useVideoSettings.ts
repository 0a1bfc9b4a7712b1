/*
 * Gathers the player's settings from the control store for a component that renders the video. The
 * track choices are memoised, so they keep their identity until the selected track changes.
 */
import { useMemo } from 'react';
import { useField } from '#/utils/observableRecord';
import type { PlayerControlStore } from './controlStore';
import type { SelectedMediaTrack } from './tracks/entries';
import { qualityLimit } from './tracks/televisionQuality';

/**
 * Index 0 is a real choice, hence the comparison with `undefined`. An empty value without an index
 * becomes `system`.
 */
const languageChoice = ({ value = '', index }: SelectedMediaTrack) =>
  value || index !== undefined
    ? { type: 'language' as const, value, index }
    : { type: 'system' as const };

export function useVideoSettings(control$: PlayerControlStore) {
  const audio = useField(control$, 'selectedAudioTrack');
  const text = useField(control$, 'selectedTextTrack');
  const { height, bitrate } = useField(control$, 'selectedVideoTrack');
  const isPaused = useField(control$, 'isPaused');
  const isAirPlay = useField(control$, 'airplayConnected');

  // Picture-in-picture is off while paused or on AirPlay, whatever the store holds. Without a
  // height, the quality is `auto`.
  return {
    isPaused,
    muted: useField(control$, 'muted'),
    volume: useField(control$, 'volume'),
    rate: useField(control$, 'selectedPlaybackSpeed').value,
    resizeMode: useField(control$, 'resizeMode'),
    pictureInPicture: useField(control$, 'pictureInPicture') && !isPaused && !isAirPlay,
    selectedAudioTrack: useMemo(() => languageChoice(audio), [audio]),
    selectedTextTrack: useMemo(() => languageChoice(text), [text]),
    selectedVideoTrack: useMemo(
      () =>
        height
          ? { type: 'resolution' as const, value: height, bitrate }
          : { type: 'auto' as const, limit: qualityLimit() },
      [height, bitrate],
    ),
  };
}
