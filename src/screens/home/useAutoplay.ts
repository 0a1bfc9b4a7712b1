import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useRef } from 'react';
import { Dimensions, type View } from 'react-native';
import { useAppStateListener } from '#/platform/appState';
import { hasAttention } from '#/platform/attention';
import { useReducedMotion } from '#/platform/reducedMotion';

const USUAL_SECONDS = 4;

type Autoplay = {
  enabled: boolean;
  /** How long a slide stays; a text or nothing in some answers. */
  seconds?: number | string;
  view: RefObject<View | null>;
  turn: () => void;
};

/**
 * Calls `turn` every few seconds, while there is somebody to see it who doesn't mind things that move and is not about
 * to press one.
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
