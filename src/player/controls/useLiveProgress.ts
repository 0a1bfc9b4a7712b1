import { useEffect } from 'react';
import type { EpgEvent } from '#/services/readers/channel';
import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';

/** Seconds of a pause after which the progress bar stops getting shorter. */
const LONGEST_PAUSE = 180;

export function programmeSeconds(programme?: EpgEvent) {
  const { eventStartUtc, eventEndUtc } = programme ?? {};
  return eventStartUtc && eventEndUtc ? Math.max(0, (eventEndUtc - eventStartUtc) / 1000) : 0;
}

/** Returns how much of the progress bar is filled after a pause, in per cent. */
const progressBehind = (seconds: number, length: number) =>
  length > 0 ? Math.max(0, 100 * (1 - Math.min(seconds, LONGEST_PAUSE) / length)) : 0;

/** The progress bar gets shorter during a pause. When the pause ends, playback jumps to the live edge. */
export function useLiveProgress() {
  const { control$, currentPlayingEPGData, seekToLiveEdge } = usePlayer();
  const isPaused = useField(control$, 'isPaused');
  const length = programmeSeconds(currentPlayingEPGData);

  useEffect(() => control$.set('duration', length), [control$, length]);

  useEffect(() => {
    if (isPaused) {
      control$.set('isPlayingAtLiveEdge', false);
    } else if (!control$.get('isPlayingAtLiveEdge')) {
      seekToLiveEdge?.();
      control$.assign({ isPlayingAtLiveEdge: true, currentLiveProgress: 100 });
    }
  }, [control$, isPaused, seekToLiveEdge]);

  useEffect(() => {
    if (!isPaused) return;
    const pausedAt = Date.now();
    const timer = setInterval(() => {
      const seconds = (Date.now() - pausedAt) / 1000;
      control$.set('currentLiveProgress', progressBehind(seconds, length));
    }, 1000);
    return () => clearInterval(timer);
  }, [control$, isPaused, length]);
}
