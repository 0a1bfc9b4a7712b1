import { useState } from 'react';
import { useField, useFieldChange } from '#/utils/observableRecord';
import type { PlayerSkipMode } from '../constants';
import { usePlayer } from '../PlayerContext';

const NEXT_EPISODE_SECONDS = 10;

interface SkipAnswer {
  /** A text key for `useText`. */
  label: string;
  press: () => void;
  /** Seconds until the button presses itself. */
  pressesItselfAfter?: number;
}

/** When nothing is left to skip, the returned `answers` keep the last buttons, because these still fade out. */
export function useSkipOffer() {
  const { control$, metaData, seekTo, playNextEpisode } = usePlayer();
  const mode = useField(control$, 'skipInfoMode');
  const [offer, setOffer] = useState<PlayerSkipMode>(mode);
  const [isAnswered, setIsAnswered] = useState(false);
  useFieldChange(control$, 'skipInfoMode', (next) => {
    setIsAnswered(false);
    if (next !== 'NONE') setOffer(next);
  });
  const isShown = mode !== 'NONE' && !isAnswered;
  // The next episode must not start by itself while playback is paused or a panel is open.
  const isPaused = useField(control$, 'isPaused');
  const isBusy = useField(control$, 'selectedModal') !== 'NONE';
  const countsDown = isShown && !isPaused && !isBusy;

  const answer = (action?: () => void) => () => {
    setIsAnswered(true);
    action?.();
  };
  const skip = (part: 'skipRecap' | 'skipIntro') =>
    answer(() => {
      const endTime = metaData.skipInfo?.[part]?.endTime;
      if (endTime !== undefined) seekTo(endTime);
    });

  const answers: Record<PlayerSkipMode, SkipAnswer[]> = {
    NONE: [],
    RECAP: [{ label: 'skip_recap', press: skip('skipRecap') }],
    INTRO: [{ label: 'skip_intro', press: skip('skipIntro') }],
    CREDIT: [
      { label: 'watch_credit', press: answer() },
      {
        label: 'next_episode',
        press: answer(playNextEpisode),
        pressesItselfAfter: countsDown ? NEXT_EPISODE_SECONDS : undefined,
      },
    ],
  };
  return { isShown, answers: answers[offer] };
}
