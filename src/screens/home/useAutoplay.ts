import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useRef } from 'react';
import { Dimensions, type View } from 'react-native';
import { useAppStateListener } from '#/platform/appState';
import { hasAttention } from '#/platform/attention';
import { useReducedMotion } from '#/platform/reducedMotion';

const USUAL_SECONDS = 4;

type Autoplay = {
  enabled: boolean;
  /** Time per slide. Some responses have it as a string, others leave it out. */
  seconds?: number | string;
  view: RefObject<View | null>;
  turn: () => void;
};

/**
 * Calls `turn` every few seconds while the carousel is visible. It pauses while the mouse or the keyboard focus is in
 * the carousel, and never starts for viewers who prefer reduced motion or use a screen reader.
 */
export function useAutoplay({ enabled, seconds, view, turn }: Autoplay) {
  const isFocused = useIsFocused();
  const isActive = useAppStateListener() === 'active';
  const reducedMotion = useReducedMotion();
  const runs = enabled && isFocused && isActive && !reducedMotion;
  const period = (Number(seconds) || USUAL_SECONDS) * 1000;
  const latest = useRef(turn);
  latest.current = turn;

  useEffect(() => {
    if (!runs) return;
    let isOver = false;
    const timer = setInterval(async () => {
      if (!view.current || (await hasAttention(view.current)) || isOver) return;
      view.current?.measureInWindow((_x, y, _width, height) => {
        const isInSight = y + height > 0 && y < Dimensions.get('window').height;
        if (isInSight) latest.current();
      });
    }, period);
    return () => {
      isOver = true;
      clearInterval(timer);
    };
  }, [runs, period, view]);
}
